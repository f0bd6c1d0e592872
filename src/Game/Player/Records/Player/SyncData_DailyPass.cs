namespace Zuvivi.Player;

/// <summary>The keys of the daily pass.</summary>
public sealed class SyncData_DailyPass : QVSyncObject
{
    public enum Keys
    {
        GemsPerDay,
        TotalDaysStartedWith,
        DaysCollected,
        DaysLeftToCollect,
        CreationTime,
        LastCollectedTime,
        LastUpdatedTime,
    }

    /// <summary>Times without it are those of the player's clock, not UTC.</summary>
    public const int Version = -1;

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
