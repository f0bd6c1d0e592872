namespace Zuvivi.Player;

/// <summary>The keys of a cell.</summary>
public sealed class SyncData_Cell() : QVSyncObject(7)
{
    public enum Keys
    {
        XIndex,
        YIndex,
        Death,
        IsKeyhole,
        IsUnlocked,
        FogGroupID,
        KeyTemplateName,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
