using Values = System.Collections.Generic.Dictionary<string, object?>;

namespace Zuvivi.Events;

// The ladder of an event and its rewards. Levels count from 1.
public static partial class KXEventManager
{
    [Names(ContentKind.Term)]
    public const string OrbLabel = "Script/Event_OrbRewardsLabel";

    public static int GetProgressLength(string eventName) => Ladder(eventName).Count;

    /// <summary>How many levels of its ladder the event's score reaches.</summary>
    public static int GetProgressMaxLevel(string eventName)
    {
        int level = GetProgressLength(eventName);
        int score = EventRecorder.GetScore(eventName);
        while (level >= 1 && score < GetProgressScore(eventName, level))
            level--;
        return level;
    }

    public static int GetProgressScore(string eventName, int level) =>
        ServerUtils.GetInt(Ladder(eventName).ElementAtOrDefault(level - 1), "score");

    public static GiftReward GetProgressGift(string eventName, int level) =>
        EventSettings.ToReward(Ladder(eventName).ElementAtOrDefault(level - 1));

    public static GiftReward GetProgressGoldGift(string eventName, int level) =>
        EventSettings.ToReward(GetMainSetting<List<Values>>(eventName, "goldPassReward")?.ElementAtOrDefault(level - 1));

    /// <summary>Grants what the score has reached: everything in the event's level, the gold pass's rewards also at home.</summary>
    public static void ClaimEventReward(string eventName)
    {
        if (!Game.InAnEventArea && !Game.InAHomeArea || !My.Current.ContainsKey(eventName) && !LoadEventConfig(eventName))
            return;
        int level = GetProgressMaxLevel(eventName);
        var gifts = new List<GiftReward>();
        if (Game.InAnEventArea && Collect(EventRecorder.GetRewardAcquireMaxLevel(eventName), GetProgressGift))
        {
            EventRecorder.SetRewardAcquireMaxLevel(eventName, level);
            QVAnalyticsHelper.TrackKXEvent("Progress", eventName);
        }
        if (
            EventRecorder.GetKXEventGoldPassState(eventName)
            && Collect(EventRecorder.GetGoldRewardAcquireMaxLevel(eventName), GetProgressGoldGift)
        )
            EventRecorder.SetGoldRewardAcquireMaxLevel(eventName, level);
        if (gifts.Count == 0)
            return;
        using var save = QVSaveLoad.Together();
        if (Game.InAnEventArea)
        {
            QVAnalyticsHelper.EventBPInfo(eventName, "collected", level);
            GameRewardHelper.GrantAtHome(gifts, OrbLabel, eventName);
        }
        else
        {
            GameRewardHelper.GrantHere(gifts, PackUtil.OrbLabel, "eventGoldPass");
        }
        QVSaveLoad.SavePlayerData();

        bool Collect(int granted, Func<string, int, GiftReward> giftOf)
        {
            for (int next = granted + 1; next <= level; next++)
                gifts.Add(giftOf(eventName, next));
            return level > granted;
        }
    }

    /// <summary>All goals of the event's level are done.</summary>
    public static void ClaimGoalReward(string eventName)
    {
        if (GetConfig<List<GiftReward>>(eventName, "goalReward") is not { Count: > 0 } rewards)
            return;
        using var save = QVSaveLoad.Together();
        EventRecorder.SetKXEventHasGetGoalReward(eventName, true);
        GameRewardHelper.GrantAtHome(rewards, OrbLabel, eventName);
        QVSaveLoad.SavePlayerData();
    }

    private static IReadOnlyList<Values> Ladder(string eventName) => GetConfig(eventName, "progressSetting") as IReadOnlyList<Values> ?? [];
}
