namespace Zuvivi.Player;

/// <summary>The keys of the thirty-day calendar's record.</summary>
public sealed class SyncData_LoginReward : QVSyncObject
{
    public enum Keys
    {
        lastResetDateTime,
        isCollectedInDayArray,
        isCollectedDoubleInDayArray,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
