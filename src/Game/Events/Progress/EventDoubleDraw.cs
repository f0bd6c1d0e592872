namespace Zuvivi.Events;

/// <summary>The draw of three ladder rewards after an event. A paid draw stays in the event's record until it is collected.</summary>
public static class EventDoubleDraw
{
    private const string RewardsKey = "doubleRewardGifts";
    private const string GemsKey = "doubleRewardGems";
    private const int Picks = 3;

    /// <summary>The weights of levels 1 to 12.</summary>
    private static ReadOnlySpan<int> Weights => [100, 150, 100, 50, 150, 100, 50, 85, 100, 100, 10, 5];

    public static int CostOf(int spinsMade) => TQConsts.EVENT_DOUBLE_SPIN_COSTS[Math.Min(spinsMade, 5)];

    /// <summary>Three different levels, in ascending order.</summary>
    public static List<int> Draw()
    {
        int total = 0;
        foreach (int weight in Weights)
            total += weight;
        var levels = new List<int>();
        for (int i = 0; levels.Count < Picks; i = (i + 1) % Weights.Length)
        {
            if (Session.Random.Next(0, total) < Weights[i] && !levels.Contains(i + 1))
                levels.Add(i + 1);
        }
        levels.Sort();
        return levels;
    }

    /// <summary>Charges a spin and saves its draw in place of the one before.</summary>
    public static List<int> Spin(string eventName, int cost)
    {
        using var save = QVSaveLoad.Together();
        Currencies.Charge(CurrencyID.Premium, cost, "eventOver_DoubleReward");
        var levels = Draw();
        var gifts = levels
            .Where(level => level <= KXEventManager.GetProgressLength(eventName))
            .Select(level => KXEventManager.GetProgressGift(eventName, level));
        EventRecorder.SetData(
            eventName,
            RewardsKey,
            string.Join(';', gifts.Select(static gift => FormattableString.Invariant($"{gift.name},{gift.num}")))
        );
        EventRecorder.SetData(eventName, GemsKey, GemsSpent(eventName) + cost);
        QVSaveLoad.SavePlayerData();
        return levels;
    }

    /// <summary>Pays the saved draw, if there is one.</summary>
    public static void Collect(string eventName)
    {
        int gems = GemsSpent(eventName);
        if (gems == 0)
            return;
        using var save = QVSaveLoad.Together();
        var gifts = GameUtil.GetGiftRewards(EventRecorder.GetData(eventName, RewardsKey));
        EventRecorder.GetDict(eventName).Remove(RewardsKey);
        EventRecorder.GetDict(eventName).Remove(GemsKey);
        GameRewardHelper.GrantHere(gifts, PackUtil.OrbLabel, "eventDoubleReward");
        QVAnalyticsHelper.TrackKXEventBuy(eventName, "DoublePack", "0", gems, 0);
        QVSaveLoad.SavePlayerData();
    }

    /// <summary>At home, pays the draws whose panel was closed by something else, such as the end of the program.</summary>
    public static void CollectAbandoned()
    {
        var state = Session.Of<State>();
        if (state.IsSettled || !Game.InAHomeArea || !Game.CanLoadLevel || UIManager.ContainesUI(UIPanel_EventDoubleReward.Panel))
            return;
        state.IsSettled = true;
        EventRecorder.GetAllEventName().ForEach(Collect);
    }

    /// <summary>Makes <see cref="CollectAbandoned"/> read the records again.</summary>
    public static void MarkUnsettled() => Session.Of<State>().IsSettled = false;

    private static int GemsSpent(string eventName) => ServerUtils.GetInt(EventRecorder.GetDict(eventName), GemsKey);

    private sealed class State
    {
        public bool IsSettled;
    }
}
