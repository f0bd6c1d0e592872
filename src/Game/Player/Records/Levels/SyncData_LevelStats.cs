namespace Zuvivi.Player;

/// <summary>The keys of a level's statistics.</summary>
public sealed class SyncData_LevelStats : QVSyncObject
{
    public enum Keys
    {
        TimesWon,
        TimesLost,
        MaxStarsAchieved,
        HighScore,
        BestTime,
        TimesWonSinceLastReward,
        NumProgressRewardsCollected,
        TimesExitedWithoutEnd,
        IsDeleteData,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
