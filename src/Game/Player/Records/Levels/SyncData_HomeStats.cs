namespace Zuvivi.Player;

/// <summary>The keys of the camp's statistics.</summary>
public sealed class SyncData_HomeStats : QVSyncObject
{
    public enum Keys
    {
        ZuviviPower,
        UnhealedLand,
        HealedLand,
        FogTilesLeft,
        RunningScore,
        BestZuvivi1,
        BestZuvivi2,
        BestZuvivi3,
        StarsEarned,
        HomeSleepDiscount,
        BestHomeId,
    }

    /// <summary>A key that the key enum doesn't name.</summary>
    public const int RunningScoreGeneration = 11;

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
