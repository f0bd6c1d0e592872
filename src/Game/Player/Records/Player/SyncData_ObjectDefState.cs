/*
 * Numbers the three fields of the discovered items from 0 to 2, in the order of declaration.
 */
namespace Zuvivi.Player;

/// <summary>The keys of the discovered items.</summary>
public sealed class SyncData_ObjectDefState : QVSyncObject
{
    public enum Keys
    {
        DiscoveredItems,
        JustDiscoveredItems,
        EverTappedForTapArrows,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
