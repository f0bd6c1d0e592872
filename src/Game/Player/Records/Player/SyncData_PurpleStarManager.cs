namespace Zuvivi.Player;

/// <summary>The keys of the purple stars.</summary>
public sealed class SyncData_PurpleStarManager : QVSyncObject
{
    public enum Keys
    {
        PurpleStarAppt,
        PurpleStarsLeft,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
