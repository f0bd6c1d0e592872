namespace Zuvivi.Player;

/// <summary>The keys of a challenge with a leaderboard.</summary>
public sealed class SyncData_EventChallange : QVSyncObject
{
    public enum Keys
    {
        LeaderboardKey,
        HasPlayerEnteredEvent,
        TimeOfEventEnd,
        HasPlayerReceivedFinalReward,
        RawJson,
        CumulativeScore,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
