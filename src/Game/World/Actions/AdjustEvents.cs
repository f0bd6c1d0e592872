/*
 * Reports milestones through QVAnalyticsHelper: days since the first session, levels completed and
 * chests opened with gems. Each public method fetches the save object from InnerMetrics, works out
 * whether its milestones are reached, and passes that to SendOnce with a reference to the matching
 * mark. SendOnce alone decides whether to send, and it sets the mark, so calling the public
 * methods again is harmless to milestones already reported.
 */
namespace Zuvivi.Worlds;

/// <summary>Milestones that are reported once for each player; their marks are kept in <see cref="InnerMetrics"/>.</summary>
public static class AdjustEvents
{
    public const string Day7 = "event_day_7";
    public const string Day30 = "event_day_30";
    public const string Level1Complete = "event_level_1_complete";
    public const string Level5Complete = "event_level_5_complete";
    public const string Level10Complete = "event_level_10_complete";
    public const string Level20Complete = "event_level_20_complete";
    public const string Level30Complete = "event_level_30_complete";
    public const string Level100Complete = "event_level_100_complete";
    public const string ChestOpen5Plus = "event_chest_open5plus";
    public const string ChestOpen7Plus = "event_chest_open7plus";
    public const string FirstPurchase = "event_first_purchase";
    public const string HomeUnlocked = "event_home_unlocked";

    /// <summary>
    /// The cast keeps the fraction: half of k_SECONDS_IN_DAY gives 0.5, where whole numbers would
    /// give 0.
    /// </summary>
    private static double DaysSinceFirstSession =>
        TimeStamp.GetElapsedSecondsSince(InnerMetrics.FirstSession) / (double)TimeStamp.k_SECONDS_IN_DAY;

    public static void OnLaunch()
    {
        var metrics = InnerMetrics.GetSaveDataObject();
        // The window is one day long and is tested only at launch: 7.9 days counts, but a launch
        // at 8.2 days does not.
        SendOnce(Day7, DaysSinceFirstSession is >= 7 and < 8, ref metrics.eventSentDay7);
        SendOnce(Day30, DaysSinceFirstSession is >= 30 and < 31, ref metrics.eventSentDay30);
    }

    /// <summary>The numbers in the milestones' names are labels: remote values say which level reaches each.</summary>
    public static void OnLevelComplete(string levelId)
    {
        // A null entry or an index of 0 or less ends here, so a remote value of 0 matches no
        // level.
        if (LevelDataManager.LevelData[levelId] is not { LevelIndex: > 0 and var index })
            return;
        var metrics = InnerMetrics.GetSaveDataObject();
        SendOnce(Level1Complete, IsLevelOf("sent_event_level1"), ref metrics.eventSentLevel1Complete);
        // If "sent_event_level2" holds 7, completing the level with index 7 sends this event;
        // index 8 does not.
        SendOnce(Level5Complete, IsLevelOf("sent_event_level2"), ref metrics.eventSentLevel5Complete);
        SendOnce(Level10Complete, IsLevelOf("sent_event_level3"), ref metrics.eventSentLevel10Complete);
        SendOnce(Level20Complete, IsLevelOf("sent_event_level4"), ref metrics.eventSentLevel20Complete);
        SendOnce(Level30Complete, IsLevelOf("sent_event_level5"), ref metrics.eventSentLevel30Complete);
        SendOnce(Level100Complete, IsLevelOf("sent_event_level6"), ref metrics.eventSentLevel100Complete);

        bool IsLevelOf(string remoteKey) => NorvikSdk.GetRemoteConfigInt(remoteKey) == index;
    }

    public static void OnChestOpenedWithGem()
    {
        var metrics = InnerMetrics.GetSaveDataObject();
        // The count rises on late openings too. A fifth chest after 2 days is reported, a fifth
        // after 4 days is not.
        int count = ++metrics.chestOpenWithGem;
        bool isEarly = DaysSinceFirstSession <= 3;
        SendOnce(ChestOpen5Plus, isEarly && count >= 5, ref metrics.eventSent5PlusChestsOpenedWithGem);
        SendOnce(ChestOpen7Plus, isEarly && count >= 7, ref metrics.eventSent7PlusChestsOpenedWithGem);
    }

    private static void SendOnce(string milestone, bool isReached, ref bool wasSent)
    {
        // An unreached milestone leaves its mark alone, so a later call can still send it.
        if (!isReached || wasSent)
            return;
        QVAnalyticsHelper.AdjustEventTrack(milestone);
        // Set after the tracking call: if that throws, the mark stays clear and the next call
        // tries again.
        wasSent = true;
    }
}
