namespace Zuvivi.Collections;

/// <summary>The keys of the creature book's record.</summary>
public sealed class SyncData_ElvesBook : QVSyncObject
{
    public enum Keys
    {
        SeenBreeds,
        DiscoveredBreeds,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
