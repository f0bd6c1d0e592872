namespace Zuvivi.Player;

/// <summary>The keys of the player's creatures.</summary>
public sealed class SyncData_OwnedMonsters : QVSyncObject
{
    public enum Keys
    {
        Monsters,
    }

    /// <summary>True when there are creatures in it.</summary>
    public static bool HasData(QVSyncObject sync) => sync.TryGetNested(Keys.Monsters, out var nested) && !nested.IsEmpty();

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
