namespace Zuvivi.Player;

/// <summary>The keys of an assembled pack's record.</summary>
public sealed class SyncData_AutoChooseShop : QVSyncObject
{
    public enum Keys
    {
        saveID,
        numOfGems,

        /// <summary>The number of entries; they are stored under the next key.</summary>
        selectedItemDict,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
