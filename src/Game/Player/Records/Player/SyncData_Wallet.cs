namespace Zuvivi.Player;

/// <summary>The keys of a wallet. They are stored by name, not by number.</summary>
public sealed class SyncData_Wallet : QVSyncObject
{
    public enum Keys
    {
        emblems,
        premium,
        stone,
        energy,
        cap_emblems,
        cap_stone,
        cap_premium,
        cap_energy,
    }
}
