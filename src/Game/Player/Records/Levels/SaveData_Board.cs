/*
 * Holds a board's cells and fog and carries them through four forms: sync objects, a binary
 * record, a compact byte stream and a text message. Each form walks the cells first and the fog
 * after them, and leaves the details to SaveData_Cell and SaveData_FogMap. The binary forms store
 * no names or lengths of parts, so reader and writer must go through the same fields in the same
 * order. Failures there are logged and thrown on to the caller.
 */
namespace Zuvivi.Player;

/// <summary>The save record of a level's board: its cells and its fog.</summary>
public sealed class SaveData_Board : ISyncObject, IMMKVByteStream
{
    public const int Format = 1;

    public List<SaveData_Cell>? m_cellsData;
    public SaveData_FogMap? m_fogMapData;

    public SaveData_Board() { }

    public SaveData_Board(QVBinaryReader reader) => Read(reader);

    public SaveData_Board(QVSyncObject sync) => Import(sync);

    /// <summary>
    /// Parts that are null are left out of the sync object, so a board without fog can still be
    /// exported here.
    /// </summary>
    public QVSyncObject Export()
    {
        var sync = new SyncData_Board();
        if (m_cellsData is not null)
        {
            var cells = new QVSyncObject(m_cellsData.Count);
            // The cell's "x_y" text is its key. Import doesn't read it back, since each cell also
            // carries its own indices.
            foreach (var cell in m_cellsData)
                cells.TakeOver(cell.GUID, cell.Export());
            sync.TakeOver(SyncData_Board.Keys.Cells, cells);
        }
        if (m_fogMapData is not null)
            sync.TakeOver(SyncData_Board.Keys.FogMap, m_fogMapData.Export());
        return sync;
    }

    /// <summary>
    /// The cell list is replaced even when the key is missing, whereas the fog keeps its former
    /// value without one.
    /// </summary>
    public void Import(QVSyncObject sync)
    {
        m_cellsData = [];
        if (sync.TryGetNested(SyncData_Board.Keys.Cells, out var cells))
            m_cellsData.AddRange(cells.NestedObjects().Select(cell => new SaveData_Cell(cell)));
        if (sync.HasKey(SyncData_Board.Keys.FogMap))
            m_fogMapData = new SaveData_FogMap(sync.GetSyncObjectReference(SyncData_Board.Keys.FogMap));
    }

    /// <summary>
    /// Both fields must be set: there is no flag for a missing part, so a null one throws.
    /// </summary>
    public void Write(QVBinaryWriter writer)
    {
        try
        {
            writer.Write(Format);
            writer.Write(m_cellsData!.Count);
            foreach (var cell in m_cellsData)
                cell.Write(writer);
            m_fogMapData!.Write(writer);
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "[SaveData_Board] Write error!");
            throw;
        }
    }

    public void Read(QVBinaryReader reader)
    {
        try
        {
            int format = reader.Read<int>();
            // An unusable format leaves the fields as they were, and nothing after the number is
            // read.
            if (format < 1)
            {
                SaveRecord.ReportFormat(format, this);
                return;
            }
            int count = reader.ReadCount();
            m_cellsData = new List<SaveData_Cell>(count);
            for (int i = 0; i < count; i++)
                m_cellsData.Add(new SaveData_Cell(reader));
            m_fogMapData = new SaveData_FogMap(reader);
        }
        catch (Exception e)
        {
            // Whatever comes after the failure would be read from the wrong place.
            MyDebug.LogErrorSp(e, "[SaveData_Board] Read error!");
            throw;
        }
    }

    /// <summary>
    /// Differs from Write in its narrower numbers and in calling the parts' own stream methods, so
    /// only ReadStream can read it.
    /// </summary>
    public void WriteStream(QVBinaryWriter writer)
    {
        try
        {
            writer.Write((sbyte)Format);
            // A count above 32,767 throws here instead of wrapping round to a negative one.
            writer.Write(checked((short)m_cellsData!.Count));
            foreach (var cell in m_cellsData)
                cell.WriteStream(writer);
            m_fogMapData!.WriteStream(writer);
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "[SaveData_Board] Write error!");
            throw;
        }
    }

    public void ReadStream(QVBinaryReader reader)
    {
        try
        {
            sbyte version = reader.Read<sbyte>();
            if (version < 1)
            {
                SaveRecord.ReportVersion(version, this);
                return;
            }
            int count = reader.CheckCount(reader.Read<short>());
            m_cellsData = new List<SaveData_Cell>(count);
            for (int i = 0; i < count; i++)
            {
                // The reader constructor would call Read and expect the wider format, so an empty
                // cell is made first and filled from the stream.
                var cell = new SaveData_Cell();
                cell.ReadStream(reader);
                m_cellsData.Add(cell);
            }
            m_fogMapData = new SaveData_FogMap();
            m_fogMapData.ReadStream(reader);
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "[SaveData_Board] Restore error!");
            throw;
        }
    }

    public Dictionary<string, object?> GetMessage() =>
        new() { ["cell"] = m_cellsData?.ConvertAll(cell => cell.GetMessage()), ["fogs"] = m_fogMapData?.GetMessage() };

    /// <summary>
    /// Null or empty text means no board and gives null. A missing cell entry falls back to an
    /// empty list.
    /// </summary>
    public static SaveData_Board? Parse(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return null;
        var dict = SaveRecord.Dict(text);
        return new SaveData_Board
        {
            m_cellsData = SaveRecord.ParseList(ServerUtils.GetString(dict, "cell", "[]"), SaveData_Cell.Parse),
            m_fogMapData = SaveData_FogMap.Parse(ServerUtils.GetString(dict, "fogs")),
        };
    }
}
