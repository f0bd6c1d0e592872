/*
 * Holds the price increases that last, one int for each item tag, and moves them between memory, a
 * sync tree and two byte forms. Write and Backup share WriteFields, and Read and Restore share
 * ReadFields, so the byte forms differ only in the width of the leading number. Loading adds to
 * PermaIncrements without clearing it, so the constructors start from an empty record.
 */
namespace Zuvivi.Player;

/// <summary>The save record of prices that have gone up for good.</summary>
public sealed class SaveData_PermaCostIncs : ISyncObject, ICompactRecord
{
    public const int Format = 1;

    /// <summary>By the tags of the items that they concern.</summary>
    public UberDictionary<string, int> PermaIncrements = new("PermaIncrements");

    public SaveData_PermaCostIncs() { }

    public SaveData_PermaCostIncs(QVBinaryReader reader) => Read(reader);

    public SaveData_PermaCostIncs(QVSyncObject sync) => Import(sync);

    public QVSyncObject Export()
    {
        var increments = new QVSyncObject();
        foreach (var (tag, increment) in PermaIncrements)
            increments.SetValue(tag, increment);
        var sync = new SyncData_PermaCostIncs();
        sync.TakeOver(SyncData_PermaCostIncs.Keys.PermaIncrements, increments);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        var increments = sync.GetSyncObjectReference(SyncData_PermaCostIncs.Keys.PermaIncrements);
        foreach (string tag in increments.GetKeys())
            PermaIncrements.Add(tag, increments.GetInt(tag));
    }

    /// <summary>
    /// The leading number is a full int here and one signed byte in Backup. Read must therefore get
    /// only what Write made, and Restore only what Backup made.
    /// </summary>
    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        WriteFields(writer);
    }

    public void Read(QVBinaryReader reader)
    {
        // A number below 1 is reported and no entries are read. Higher numbers than Format pass
        // and are read with the same layout.
        int format = reader.Read<int>();
        if (format < 1)
            SaveRecord.ReportFormat(format, this);
        else
            ReadFields(reader);
    }

    public void Backup(QVBinaryWriter writer)
    {
        writer.Write((sbyte)Format);
        WriteFields(writer);
    }

    public void Restore(QVBinaryReader reader)
    {
        int version = reader.Read<sbyte>();
        if (version < 1)
            SaveRecord.ReportVersion(version, this);
        else
            ReadFields(reader);
    }

    private void WriteFields(QVBinaryWriter writer)
    {
        writer.Write(PermaIncrements.Count);
        foreach (var (tag, increment) in PermaIncrements)
        {
            writer.Write(tag);
            writer.Write(increment);
        }
    }

    private void ReadFields(QVBinaryReader reader)
    {
        // Arguments are evaluated from left to right, so the tag is read before its increment, as
        // WriteFields wrote them.
        for (int count = reader.ReadCount(); count > 0; count--)
            PermaIncrements.Add(reader.Read<string>(), reader.Read<int>());
    }
}
