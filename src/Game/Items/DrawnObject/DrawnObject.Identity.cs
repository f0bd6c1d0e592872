using System.Globalization;

namespace Zuvivi.Items;

// Every item has a unique id, by which paid prices and timers are stored.
public partial class DrawnObject
{
    private string m_guidString = "";

    public ulong GUID => m_guid;

    public string GUID_String => m_guidString;

    /// <summary>The id of the next new item. It is saved in the player's record and never decreases.</summary>
    public static ulong s_guidCounter
    {
        get => My.s_guidCounter;
        set => My.s_guidCounter = Math.Max(My.s_guidCounter, value);
    }

    /// <summary>A new item takes the next id; a loaded one keeps its own, and raises the counter above it.</summary>
    public void SetGuid()
    {
        if (!LoadedFromSave)
        {
            ResetToNewGuid();
            return;
        }
        s_highestGuidFound = Math.Max(s_highestGuidFound, m_guid);
        s_guidCounter = m_guid + 1;
    }

    public void ResetToNewGuid() => TakeGuid(My.s_guidCounter++);

    /// <summary>Registers the item by its id; a duplicate id is replaced by a new one.</summary>
    public void AddToGuidMap()
    {
        ulong before = m_guid;
        while (m_guid == 0 || GuidMap.ContainsKey(m_guid))
            ResetToNewGuid();
        GuidMap.Add(m_guid, this);
        if (LoadedFromSave && before != m_guid && this is Monster)
            OwnedMonsterManager.GuidChanged(before, m_guid);
    }

    public static DrawnObject? TryGetFromGuidMap(ulong guid)
    {
        if (!GuidMap.TryGetValue(guid, out var item))
            return null;
        if (item.Exists())
            return item;
        GuiManager.ErrorMessage(
            $"Got DrawnObject based on GUID: {guid} in {GuidMap.m_nameForDebugging}, but the value at that map location was null."
        );
        return null;
    }

    private void TakeGuid(ulong guid) => (m_guid, m_guidString) = (guid, guid.ToString(CultureInfo.InvariantCulture));
}
