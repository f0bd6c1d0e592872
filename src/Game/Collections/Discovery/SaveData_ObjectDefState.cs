/*
 * Gathers the discovery state spread over the item definitions into lists of template names, and
 * applies such lists back to the definitions. GetSaveDataObject builds a record from the live
 * state; InitObjectDefStateFromSaveData resets that state and replays a record into it. Ids
 * without a definition wait in the session's Kept record and rejoin the next save. A record
 * travels as keyed texts through Export and Import, as names through Write and Read, or as 16-bit
 * codes through WriteStream and ReadStream.
 */
using static Zuvivi.Player.SyncData_ObjectDefState.Keys;

namespace Zuvivi.Collections;

/// <summary>The save record of which items were discovered, and which were ever tapped.</summary>
public sealed class SaveData_ObjectDefState : ISyncObject, IBinarySerialization, IMMKVByteStream
{
    // 1  discovered and just discovered items
    // 2  items whose tap arrow was tapped
    public const int Format = 2;

    public List<string> m_discoveredItems = [];
    public List<string> m_justDiscoveredItems = [];
    public List<string> m_everTappedForTapArrows = [];

    public SaveData_ObjectDefState() { }

    public SaveData_ObjectDefState(QVBinaryReader reader) => Read(reader);

    public SaveData_ObjectDefState(QVSyncObject sync) => Import(sync);

    /// <summary>The camp was saved by a version without the book, and has not been searched for what it owns yet.</summary>
    public static bool AwaitsOwnedItems
    {
        // The flag lives on Kept, not on the loaded record, so it lasts for the session and goes
        // into the next save.
        get => Kept.predatesBook;
        set => Kept.predatesBook = value;
    }

    /// <summary>Entries of the loaded record that match no definition, such as the items of a newer version.</summary>
    private static SaveData_ObjectDefState Kept => Session.Of<State>().Kept;

    /// <summary>
    /// The order is that of the stream. The outer list is new at each access, but it holds the
    /// fields' own lists, so ReadStream can append through it.
    /// </summary>
    private List<List<string>> Lists => [m_discoveredItems, m_justDiscoveredItems, m_everTappedForTapArrows];

    // Versions without the book wrote a record without any list.
    private bool predatesBook { get; set; }

    /// <summary>
    /// Unknown ids are appended after the known ones, so loading and saving again doesn't lose
    /// them. The spreads make new lists, which the record doesn't share with Kept.
    /// </summary>
    public static SaveData_ObjectDefState GetSaveDataObject() =>
        new()
        {
            m_discoveredItems = [.. InState(DiscoveryItemStateID.Discovered), .. Kept.m_discoveredItems],
            m_justDiscoveredItems = [.. InState(DiscoveryItemStateID.JustDiscoveredAndUnlockable), .. Kept.m_justDiscoveredItems],
            m_everTappedForTapArrows = [.. MatchObjectDefinition.TapArrow_EverTappedList, .. Kept.m_everTappedForTapArrows],
            predatesBook = AwaitsOwnedItems,
        };

    public static void InitObjectDefStateFromSaveData(SaveData_ObjectDefState record)
    {
        // A record names no undiscovered items, so state left from an earlier load would survive
        // without this reset.
        foreach (var definition in MatchObjectDefinition.Definitions.Values)
            (definition.m_discoveryState, definition.EverTapped) = (DiscoveryItemStateID.Undiscovered, false);
        Menu_ItemsDiscovered.NewDiscoveryList.Clear();
        MatchObjectDefinition.TapArrow_EverTappedList.Clear();
        AwaitsOwnedItems = record.predatesBook;

        Kept.m_discoveredItems = Apply(record.m_discoveredItems, static item => item.m_discoveryState = DiscoveryItemStateID.Discovered);
        // This pass runs after the discovered one, so an id found in both lists ends up as just
        // discovered.
        Kept.m_justDiscoveredItems = Apply(record.m_justDiscoveredItems, static item =>
        {
            item.m_discoveryState = DiscoveryItemStateID.JustDiscoveredAndUnlockable;
            Menu_ItemsDiscovered.AddToNewDiscoveryList(item);
        });
        Kept.m_everTappedForTapArrows = Apply(record.m_everTappedForTapArrows, static item =>
        {
            item.EverTapped = true;
            MatchObjectDefinition.TapArrow_EverTappedList.Add(item.TemplateName);
        });
    }

    public QVSyncObject Export()
    {
        var sync = new SyncData_ObjectDefState();
        // Import takes a missing key as the sign of a record that predates the book. An empty list
        // is therefore left out while the flag is set, but one discovered item is enough to write
        // the key and end the flag.
        if (!predatesBook || m_discoveredItems.Count > 0)
            sync.SetTexts(DiscoveredItems, m_discoveredItems);
        sync.SetTexts(JustDiscoveredItems, m_justDiscoveredItems);
        sync.SetTexts(EverTappedForTapArrows, m_everTappedForTapArrows);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        predatesBook = !sync.HasKey(DiscoveredItems);
        m_discoveredItems = sync.GetTexts(DiscoveredItems);
        m_justDiscoveredItems = sync.GetTexts(JustDiscoveredItems);
        m_everTappedForTapArrows = sync.GetTexts(EverTappedForTapArrows);
    }

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(m_discoveredItems);
        writer.Write(m_justDiscoveredItems);
        writer.Write(m_everTappedForTapArrows);
    }

    public void Read(QVBinaryReader reader)
    {
        // An empty record counts as format 0 and returns with the lists untouched. Format 1 ends
        // after two lists, so the third is read only from format 2 on.
        predatesBook = reader.BytesLeft == 0;
        int format = predatesBook ? 0 : reader.Read<int>();
        if (format < 1)
            return;
        m_discoveredItems = reader.ReadList<string>();
        m_justDiscoveredItems = reader.ReadList<string>();
        if (format > 1)
            m_everTappedForTapArrows = reader.ReadList<string>();
    }

    public void WriteStream(QVBinaryWriter writer)
    {
        // The format takes one byte here but four in Write, so the two layouts can't be read by
        // each other's reader.
        writer.Write((sbyte)Format);
        WriteCodes(writer, m_discoveredItems);
        WriteCodes(writer, m_justDiscoveredItems);
        WriteCodes(writer, m_everTappedForTapArrows);
        // What only a newer game knows has no code here. Its names follow, where games that don't know of them stop reading.
        var unknown = Lists.ConvertAll(static ids => ids.FindAll(static id => !MatchObjectDefinition.ContainsKey(id)));
        // When one list has unknown names, all three are written, empty ones too, because
        // ReadStream matches them by position.
        if (unknown.Exists(static ids => ids.Count > 0))
            unknown.ForEach(writer.Write);
    }

    public void ReadStream(QVBinaryReader reader)
    {
        int format = reader.Read<sbyte>();
        if (format < 1)
            return;
        m_discoveredItems = ReadCodes(reader);
        m_justDiscoveredItems = ReadCodes(reader);
        m_everTappedForTapArrows = format > 1 ? ReadCodes(reader) : [];
        // Names from the tail join the decoded ids. Those that still match no definition are
        // sorted out later by Apply.
        if (reader.BytesLeft > 0)
            Lists.ForEach(ids => ids.AddRange(reader.ReadList<string>()));
    }

    private static IEnumerable<string> InState(DiscoveryItemStateID state) =>
        MatchObjectDefinition.Definitions.Values.Where(item => item.m_discoveryState == state).Select(static item => item.TemplateName);

    /// <returns>The ids that name no definition.</returns>
    private static List<string> Apply(List<string> ids, Action<MatchObjectDefinition> apply)
    {
        var unknown = new List<string>();
        foreach (string id in ids)
        {
            if (MatchObjectDefinition.TryGetValue(id, out var item))
                apply(item);
            else
                unknown.Add(id);
        }
        return unknown;
    }

    private static void WriteCodes(QVBinaryWriter writer, List<string> ids)
    {
        // Unknown ids are counted and written as code 0, so the count matches the codes that
        // follow: three ids with the second unknown give 3, a code, 0, a code.
        writer.Write((ushort)ids.Count);
        foreach (string id in ids)
            writer.Write((ushort)(MatchObjectDefinition.GetDefinition(id)?.Code ?? 0));
    }

    private static List<string> ReadCodes(QVBinaryReader reader)
    {
        var ids = new List<string>();
        // The code is read inside the condition, so one without an entry is still consumed and the
        // next read stays aligned.
        for (int count = reader.Read<ushort>(); count > 0; count--)
            if (MatchObjectDefinition.ObjCodeDict.TryGetValue(reader.Read<ushort>(), out string? id))
                ids.Add(id);
        return ids;
    }

    private sealed class State
    {
        public readonly SaveData_ObjectDefState Kept = new();
    }
}
