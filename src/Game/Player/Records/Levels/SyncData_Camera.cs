namespace Zuvivi.Player;

/// <summary>The keys of a camera.</summary>
public sealed class SyncData_Camera : QVSyncObject
{
    public enum Keys
    {
        Position,
        OrthoSize,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
