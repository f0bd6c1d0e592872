using System.Globalization;
using Keys = Zuvivi.Player.SyncData_Event.Keys;

namespace Zuvivi.Player;

/// <summary>The save record of the player's part in an event.</summary>
public sealed partial class SaveData_Event : ISyncObject
{
    public const int Format = 11;

    private const int MostRewards = 10;

    public string m_eventId = "";
    public int m_eventProgress;
    public bool m_hasUserStartedEvent;
    public long m_timeOfLastFreeGacha;

    /// <summary>In seconds since 1970.</summary>
    public long m_timeOfEventEnd;

    public bool m_hasTeaserBeenShown;
    public bool m_hasEventStartedBeenShown;
    public string m_eventName = "";
    public string[] m_rewardIds = [];
    public int[] m_rewardCounts = [.. Enumerable.Repeat(1, MostRewards)];
    public int[] m_rewardProgressThresholds = [];
    public bool m_hasUserSeenEventUpSellPopup;
    public bool m_hasUserSeenDoubleOffer;
    public string m_eventAtlasName = "";
    public string m_eventIconName = "";
    public bool hasBuyEventPack;
    public bool hasBuyBubblePack;
    public bool hasGiveGoalReward;
    public int freeCardWatchADCount;

    /// <summary>How often each reward was taken once more for a video.</summary>
    public int[] m_rewardAgainAdTimes = new int[MostRewards];

    public bool m_hasRankRewards;
    public string m_eventType = "";
    public string m_leaderBoardId = "";

    public SaveData_Event() { }

    public SaveData_Event(QVBinaryReader reader) => Read(reader);

    public SaveData_Event(QVSyncObject sync) => Import(sync);

    private DateTime End => DateTime.UnixEpoch.AddSeconds(m_timeOfEventEnd);

    public bool IsEventOver() => TimerService.Instance.UtcNow() > End;

    public QVSyncObject Export()
    {
        var sync = new SyncData_Event();
        sync.SetValue(Keys.EventId, m_eventId);
        sync.SetValue(Keys.EventProgress, m_eventProgress);
        sync.SetValue(Keys.HasUserStartedEvent, m_hasUserStartedEvent);
        sync.SetValue(Keys.TimeOfLastFreeGacha, m_timeOfLastFreeGacha.ToString(CultureInfo.InvariantCulture));
        sync.SetValue(Keys.TimeOfEventEnd, m_timeOfEventEnd.ToString(CultureInfo.InvariantCulture));
        sync.SetValue(Keys.HasTeaserBeenShown, m_hasTeaserBeenShown);
        sync.SetValue(Keys.HasEventStartedBeenShown, m_hasEventStartedBeenShown);
        sync.SetValue(Keys.EventName, m_eventName);
        sync.TakeOver(Keys.RewardIds, QVSyncUtils.SerializeArray(m_rewardIds));
        sync.TakeOver(Keys.RewardProgressThresholds, QVSyncUtils.SerializeArray(m_rewardProgressThresholds));
        sync.SetValue(Keys.HasUserSeenEventOverPopup, m_hasUserSeenEventUpSellPopup);
        sync.SetValue(Keys.HasUserSeenDoubleOffer, m_hasUserSeenDoubleOffer);
        sync.SetValue(Keys.EventAtlasName, m_eventAtlasName);
        sync.SetValue(Keys.EventIconName, m_eventIconName);
        sync.SetValue(Keys.hasBuyEventPack, hasBuyEventPack);
        sync.TakeOver(Keys.m_rewardCounts, QVSyncUtils.SerializeArray(m_rewardCounts));
        // These two have each other's names in all saved games.
        sync.SetValue(Keys.hasGiveGoalReward, hasBuyBubblePack);
        sync.SetValue(Keys.hasBuyBubblePack, hasGiveGoalReward);
        sync.SetValue(Keys.freeCardWatchADCount, freeCardWatchADCount);
        sync.TakeOver(Keys.RewardAgainAdTimes, QVSyncUtils.SerializeArray(m_rewardAgainAdTimes));
        sync.SetValue(Keys.HasRankRewards, m_hasRankRewards);
        sync.SetValue(Keys.EventType, m_eventType);
        sync.SetValue(Keys.LeaderBoardId, m_leaderBoardId);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        m_eventId = sync.GetString(Keys.EventId) ?? "";
        m_eventProgress = sync.GetInt(Keys.EventProgress);
        m_hasUserStartedEvent = sync.GetBool(Keys.HasUserStartedEvent);
        m_timeOfLastFreeGacha = sync.GetLong(Keys.TimeOfLastFreeGacha);
        m_timeOfEventEnd = sync.GetLong(Keys.TimeOfEventEnd);
        m_hasTeaserBeenShown = sync.GetBool(Keys.HasTeaserBeenShown);
        m_hasEventStartedBeenShown = sync.GetBool(Keys.HasEventStartedBeenShown);
        m_eventName = sync.GetString(Keys.EventName) ?? "";
        m_rewardIds = [.. sync.GetTexts(Keys.RewardIds)];
        m_rewardProgressThresholds = Numbers(Keys.RewardProgressThresholds);
        m_hasUserSeenEventUpSellPopup = sync.GetBool(Keys.HasUserSeenEventOverPopup);
        m_hasUserSeenDoubleOffer = sync.GetBool(Keys.HasUserSeenDoubleOffer);
        m_eventAtlasName = sync.GetString(Keys.EventAtlasName) ?? "";
        m_eventIconName = sync.GetString(Keys.EventIconName) ?? "";
        hasBuyEventPack = sync.GetBool(Keys.hasBuyEventPack);
        m_rewardCounts = Numbers(Keys.m_rewardCounts);
        hasBuyBubblePack = sync.GetBool(Keys.hasGiveGoalReward);
        hasGiveGoalReward = sync.GetBool(Keys.hasBuyBubblePack);
        freeCardWatchADCount = sync.GetInt(Keys.freeCardWatchADCount);
        m_rewardAgainAdTimes = OrNoTimes(Numbers(Keys.RewardAgainAdTimes));
        m_hasRankRewards = sync.GetBool(Keys.HasRankRewards);
        m_eventType = sync.GetString(Keys.EventType) ?? "";
        m_leaderBoardId = sync.GetString(Keys.LeaderBoardId) ?? "";

        int[] Numbers(Keys key)
        {
            var numbers = sync.GetSyncObjectReference(key);
            return [.. numbers.GetKeys().Select(index => numbers.GetInt(index))];
        }
    }

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(m_eventId);
        writer.Write(m_eventProgress);
        writer.Write(m_hasUserStartedEvent);
        writer.Write(m_timeOfLastFreeGacha);
        writer.Write(m_timeOfEventEnd);
        writer.Write(m_hasTeaserBeenShown);
        writer.Write(m_hasEventStartedBeenShown);
        writer.Write(m_eventName);
        writer.WriteTexts(m_rewardIds);
        WriteNumbers(m_rewardProgressThresholds);
        writer.Write(m_hasUserSeenEventUpSellPopup);
        writer.Write(m_hasUserSeenDoubleOffer);
        writer.Write(m_eventAtlasName);
        writer.Write(m_eventIconName);
        writer.Write(hasBuyEventPack);
        WriteNumbers(m_rewardCounts);
        writer.Write(hasBuyBubblePack);
        writer.Write(hasGiveGoalReward);
        writer.Write(freeCardWatchADCount);
        WriteNumbers(m_rewardAgainAdTimes);
        writer.Write(m_hasRankRewards);
        writer.Write(m_eventType);
        writer.Write(m_leaderBoardId);

        void WriteNumbers(int[] numbers)
        {
            writer.Write(numbers.Length);
            foreach (int number in numbers)
                writer.Write(number);
        }
    }

    /// <summary>What can't be read is reported; what was read before it stays.</summary>
    public void Read(QVBinaryReader reader)
    {
        int format = reader.Read<int>();
        try
        {
            ReadFields(reader, format);
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, $"[SaveData_Event] read error!num:{format}");
        }
    }

    // Each format added fields behind those of the one before.
    private void ReadFields(QVBinaryReader reader, int format)
    {
        if (format >= 1)
        {
            m_eventId = reader.Read<string>();
            m_eventProgress = reader.Read<int>();
            m_hasUserStartedEvent = reader.Read<bool>();
            m_timeOfLastFreeGacha = reader.Read<long>();
            m_timeOfEventEnd = reader.Read<long>();
            m_hasTeaserBeenShown = reader.Read<bool>();
            m_hasEventStartedBeenShown = reader.Read<bool>();
        }
        if (format >= 2)
        {
            m_eventName = reader.Read<string>();
            var ids = new List<string>();
            reader.ReadTexts(ids);
            m_rewardIds = [.. ids];
            m_rewardProgressThresholds = ReadNumbers();
            m_hasUserSeenEventUpSellPopup = reader.Read<bool>();
            m_hasUserSeenDoubleOffer = reader.Read<bool>();
        }
        if (format >= 3)
            (m_eventAtlasName, m_eventIconName) = (reader.Read<string>(), reader.Read<string>());
        if (format >= 4)
            hasBuyEventPack = reader.Read<bool>();
        if (format >= 5)
            m_rewardCounts = ReadNumbers();
        if (format >= 6)
            hasBuyBubblePack = reader.Read<bool>();
        if (format >= 7)
            hasGiveGoalReward = reader.Read<bool>();
        if (format >= 8)
            freeCardWatchADCount = reader.Read<int>();
        if (format >= 9)
            m_rewardAgainAdTimes = OrNoTimes(ReadNumbers());
        if (format >= 10)
            (m_hasRankRewards, m_eventType, m_leaderBoardId) = (reader.Read<bool>(), reader.Read<string>(), reader.Read<string>());

        int[] ReadNumbers()
        {
            int[] numbers = new int[reader.ReadCount(sizeof(int))];
            for (int i = 0; i < numbers.Length; i++)
                numbers[i] = reader.Read<int>();
            return numbers;
        }
    }

    private static int[] OrNoTimes(int[] times) => times.Length > 0 ? times : new int[MostRewards];
}
