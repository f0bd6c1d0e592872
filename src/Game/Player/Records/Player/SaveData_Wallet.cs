/*
 * Moves four currency amounts and their caps to and from a sync object, with the names of the enum
 * members as keys. The binary methods write and read nothing, so a binary round trip leaves the
 * fields untouched.
 */
using static Zuvivi.Player.SyncData_Wallet.Keys;

namespace Zuvivi.Player;

/// <summary>Currency amounts and caps. It has a sync form only, and the game doesn't save it.</summary>
public sealed class SaveData_Wallet : ISyncObject, IBinarySerialization
{
    public int m_emblems;
    public int m_stone;
    public int m_premium;
    public int m_energy;
    public int m_cap_emblems;
    public int m_cap_stone;
    public int m_cap_premium;
    public int m_cap_energy;

    public QVSyncObject Export()
    {
        var sync = new SyncData_Wallet();
        // Must follow the order of SyncData_Wallet.Keys, since the key's number is the index.
        // Premium precedes stone among the amounts but follows it among the caps: cap_stone is 5
        // and cap_premium is 6.
        int[] values = [m_emblems, m_premium, m_stone, m_energy, m_cap_emblems, m_cap_stone, m_cap_premium, m_cap_energy];
        foreach (var key in Enum.GetValues<SyncData_Wallet.Keys>())
            sync.SetValue(key.ToString(), values[(int)key]);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        (m_emblems, m_premium, m_stone, m_energy) = (Get(emblems), Get(premium), Get(stone), Get(energy));
        (m_cap_emblems, m_cap_premium, m_cap_stone, m_cap_energy) = (Get(cap_emblems), Get(cap_premium), Get(cap_stone), Get(cap_energy));

        int Get(SyncData_Wallet.Keys key) => sync.GetInt(key.ToString());
    }

    public void Write(QVBinaryWriter writer) { }

    public void Read(QVBinaryReader reader) { }
}
