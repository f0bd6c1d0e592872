namespace Zuvivi.Player;

/// <summary>The keys of a board.</summary>
public sealed class SyncData_Board : QVSyncObject
{
    public enum Keys
    {
        Cells,
        FogMap,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
