/*
 * Stores which fog group covers each cell, as an array of rows where the first index is x and the
 * second y. Outside the sync form, the map is handled as one flat run of cells, row by row, with
 * cell x, y at x * height + y. Width therefore means the number of rows, and height the length of
 * a row. Read, ReadStream and Parse gather a flat list and end in CreateFogMapFromIDList, which
 * checks it against the size and rebuilds the rows. Write, WriteStream and GetMessage flatten the
 * rows through AllGroups.
 */
namespace Zuvivi.Player;

/// <summary>The save record of a level's fog: the fog group of every cell, by x and then y.</summary>
public sealed partial class SaveData_FogMap : ISyncObject, IMMKVByteStream
{
    public const int Format = 1;

    // 2  sizes and groups have 16 bits: there are more than 255 groups
    public const int StreamVersion = 2;

    /// <summary>No map has a longer side. Sizes in data from outside are held to it.</summary>
    public const int LongestSide = 655;

    public FogGroupID[][]? m_fogGroupIDMap;

    public SaveData_FogMap() { }

    public SaveData_FogMap(QVBinaryReader reader) => Read(reader);

    public SaveData_FogMap(QVSyncObject sync) => Import(sync);

    private int Rows => m_fogGroupIDMap?.Length ?? 0;

    /// <summary>
    /// Takes the first row's length for the whole map, so the rows must be equally long.
    /// </summary>
    private int RowLength => Rows == 0 ? 0 : m_fogGroupIDMap![0].Length;

    /// <summary>
    /// The order, by x and then y, is what makes flat positions meaningful. A null map yields no
    /// cells.
    /// </summary>
    private IEnumerable<FogGroupID> AllGroups => m_fogGroupIDMap?.SelectMany(row => row) ?? [];

    public QVSyncObject Export()
    {
        var sync = new SyncData_FogMap();
        if (m_fogGroupIDMap is null)
            return sync;
        var rows = new QVSyncObject();
        for (int i = 0; i < m_fogGroupIDMap.Length; i++)
        {
            if (m_fogGroupIDMap[i] is not { } groups)
                continue;
            var row = new QVSyncObject(groups.Length);
            // Groups are exported by name, so the enum's numbers may change without harm to this
            // form.
            foreach (var group in groups)
                row.AddNext(FogGroupNames.Of(group));
            rows.TakeOver(i, row);
        }
        sync.TakeOver(SyncData_FogMap.Keys.Map, rows);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        // Without the key the present map stays as it is.
        if (!sync.TryGetNested(SyncData_FogMap.Keys.Map, out var rows))
            return;
        m_fogGroupIDMap = new FogGroupID[rows.Count][];
        for (int i = 0; i < rows.Count; i++)
        {
            var row = rows.GetSyncObjectReference(i);
            m_fogGroupIDMap[i] = new FogGroupID[row.Count];
            for (int j = 0; j < row.Count; j++)
            {
                string text = row.GetString(j) ?? "";
                // A text that is neither a known name nor a number is logged, and its cell gets
                // the enum's zero value. The rest of the map is still imported, whereas Parse
                // throws in that case.
                if (!FogGroupNames.TryParse(text, out m_fogGroupIDMap[i][j]))
                    MyDebug.LogErrorSp($"Failed to import FogGroupID[{i}][{j}] : {text}");
            }
        }
    }

    /// <summary>
    /// The size goes before the flat list, because the list alone can't tell a 2 by 6 map from a 3
    /// by 4 one.
    /// </summary>
    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(Rows);
        writer.Write(RowLength);
        writer.Write(GetStringListOfFogMapIDs());
    }

    public void Read(QVBinaryReader reader)
    {
        if (reader.Read<int>() < 1)
            return;
        int width = reader.Read<int>();
        int height = reader.Read<int>();
        CreateFogMapFromIDList(reader.ReadList<string>().ConvertAll(UExt.EnumOf<FogGroupID>), width, height);
    }

    /// <summary>
    /// No cell count is written: ReadStream works it out as rows times row length, which again
    /// needs rows of equal length.
    /// </summary>
    public void WriteStream(QVBinaryWriter writer)
    {
        writer.Write((sbyte)StreamVersion);
        writer.Write((short)Rows);
        writer.Write((short)RowLength);
        foreach (var group in AllGroups)
            writer.Write((short)group);
    }

    public void ReadStream(QVBinaryReader reader)
    {
        sbyte version = reader.Read<sbyte>();
        if (version < 1)
            return;
        if (version == 1)
        {
            // What once went into a signed byte: groups above 127 came out negative, and those above 255 are lost.
            int rows = reader.Read<byte>();
            int length = reader.Read<byte>();
            CreateFogMapFromIDList(reader.ReadList<byte>().ConvertAll(group => (FogGroupID)group), rows, length);
            return;
        }
        int width = reader.Read<short>();
        int height = reader.Read<short>();
        // A negative side counts as zero, so the product can't be negative, and two 16-bit sides
        // can't overflow an int.
        int count = reader.CheckCount(Math.Max(width, 0) * Math.Max(height, 0), sizeof(short));
        var groups = new List<FogGroupID>(count);
        for (int i = 0; i < count; i++)
            groups.Add((FogGroupID)reader.Read<short>());
        CreateFogMapFromIDList(groups, width, height);
    }

    /// <summary>
    /// Lists for each group name the flat positions it covers, and leaves out cells without fog to
    /// keep the message short. In a 3 by 4 map, cell 2, 1 is position 2 * 4 + 1 = 9.
    /// </summary>
    public Dictionary<string, object?> GetMessage()
    {
        var places = new Dictionary<string, object?>();
        int position = 0;
        foreach (var group in AllGroups)
        {
            if (group != FogGroupID.NONE)
            {
                string name = FogGroupNames.Of(group);
                if (!places.TryGetValue(name, out object? list))
                    places[name] = list = new List<int>();
                ((List<int>)list!).Add(position);
            }
            // Counts the skipped cells too, or later positions would slip.
            position++;
        }
        return new Dictionary<string, object?>
        {
            ["w"] = Rows,
            ["h"] = RowLength,
            ["map"] = places,
        };
    }

    public static SaveData_FogMap? Parse(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return null;
        var dict = SaveRecord.Dict(text);
        int width = ServerUtils.GetInt(dict, "w");
        int height = ServerUtils.GetInt(dict, "h");
        // Has to come before the array is made from these numbers.
        CheckSize(width, height);
        // Cells that no group lists keep the enum's zero value.
        var groups = new FogGroupID[width * height];
        if (dict.ContainsKey("map"))
        {
            foreach (var (name, places) in Json.Read<Dictionary<string, List<int>>>(ServerUtils.GetString(dict, "map")) ?? [])
            {
                if (!FogGroupNames.TryParse(name, out var group))
                    throw new InvalidDataException($"There is no fog group {name}.");
                // The cast to uint turns a negative place into a very large one, so one comparison
                // catches both ends. A place listed under two groups ends up with the one read
                // last.
                foreach (int place in places)
                    groups[(uint)place < groups.Length ? place : throw new InvalidDataException("A place lies outside the fog map.")] =
                        group;
            }
        }
        var map = new SaveData_FogMap();
        map.CreateFogMapFromIDList(groups, width, height);
        return map;
    }

    /// <summary>Lays the map onto the current home map's size, shifted; what lands outside is dropped.</summary>
    public void OffsetSaveDateWhenMapChange(int offsetX, int offsetY)
    {
        // A null or empty map has nothing to move and stays as it is.
        if (m_fogGroupIDMap is not { Length: > 0 } old)
            return;
        // HomeMap.Size must have been set by now; a width of zero would leave no rows.
        int width = (short)HomeMap.Size.x;
        int height = (short)HomeMap.Size.y;
        int length = RowLength;
        var map = EmptyMap(width, height);
        for (int i = 0; i < old.Length; i++)
        {
            for (int j = 0; j < length; j++)
            {
                // With a shift of 13 and -2, cell 0, 5 lands on 13, 3, while 0, 1 would land on
                // 13, -1 and is dropped. New cells that nothing lands on keep the zero value.
                int x = i + offsetX;
                int y = j + offsetY;
                if ((uint)x < width && (uint)y < height)
                    map[x][y] = old[i][j];
            }
        }
        m_fogGroupIDMap = map;
    }

    private List<string> GetStringListOfFogMapIDs() => [.. AllGroups.Select(FogGroupNames.Of)];

    /// <summary>
    /// Rebuilds rows from the flat list, the reverse of AllGroups. Too short a list throws, and
    /// entries beyond width * height are ignored.
    /// </summary>
    private void CreateFogMapFromIDList(IReadOnlyList<FogGroupID> groups, int width, int height)
    {
        // No rows means an empty map, not null, whatever the height is.
        if (width < 1)
        {
            m_fogGroupIDMap = [];
            return;
        }
        CheckSize(width, height);
        if (groups.Count < width * height)
            throw new InvalidDataException("The fog map has fewer cells than its size says.");
        m_fogGroupIDMap = EmptyMap(width, height);
        for (int i = 0; i < width; i++)
        {
            for (int j = 0; j < height; j++)
                m_fogGroupIDMap[i][j] = groups[i * height + j];
        }
    }

    /// <summary>
    /// Makes a separate array for each row, so that writing to one doesn't show up in the others.
    /// </summary>
    private static FogGroupID[][] EmptyMap(int width, int height) => [.. Enumerable.Range(0, width).Select(_ => new FogGroupID[height])];

    /// <summary>
    /// Zero passes, and so does 655; anything below or above throws.
    /// </summary>
    private static void CheckSize(int width, int height)
    {
        if (width is < 0 or > LongestSide || height is < 0 or > LongestSide)
            throw new InvalidDataException($"No map has {width} by {height} cells.");
    }
}
