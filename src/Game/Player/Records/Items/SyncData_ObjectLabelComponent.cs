namespace Zuvivi.Player;

/// <summary>The keys of an item's label.</summary>
public sealed class SyncData_ObjectLabelComponent : QVSyncObject
{
    public enum Keys
    {
        LabelText,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
