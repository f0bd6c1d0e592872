/*
 * Holds a minimum and a maximum and moves them through three forms: a keyed sync object, a full
 * byte form and a compact one. Write pairs with Read and Backup with Restore; the pairs differ in
 * the width of the leading format number, so they can't be mixed.
 */
namespace Zuvivi.Foundation;

/// <summary>The save record of a range of numbers.</summary>
public sealed class SaveData_RangeF : ISyncObject
{
    public const int Format = 1;

    public float m_min;
    public float m_max;

    public SaveData_RangeF() { }

    public SaveData_RangeF(QVBinaryReader reader) => Read(reader);

    public SaveData_RangeF(QVSyncObject sync) => Import(sync);

    public QVSyncObject Export()
    {
        var sync = new SyncData_RangeF();
        sync.SetValue(SyncData_RangeF.Keys.Min, m_min);
        sync.SetValue(SyncData_RangeF.Keys.Max, m_max);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        m_min = sync.GetFloat(SyncData_RangeF.Keys.Min);
        m_max = sync.GetFloat(SyncData_RangeF.Keys.Max);
    }

    public void Write(QVBinaryWriter writer)
    {
        // Goes out as an int, giving a record of 12 bytes; the sbyte in Backup makes it 9.
        writer.Write(Format);
        writer.Write(m_min);
        writer.Write(m_max);
    }

    public void Read(QVBinaryReader reader)
    {
        int format = reader.Read<int>();
        // Stops before the two floats, so both fields keep the values they had.
        if (format < 1)
        {
            SaveRecord.ReportFormat(format, this);
            return;
        }
        m_min = reader.Read<float>();
        m_max = reader.Read<float>();
    }

    public void Backup(QVBinaryWriter writer)
    {
        writer.Write((sbyte)Format);
        writer.Write(m_min);
        writer.Write(m_max);
    }

    public void Restore(QVBinaryReader reader)
    {
        sbyte version = reader.Read<sbyte>();
        if (version < 1)
        {
            SaveRecord.ReportVersion(version, this, "");
            return;
        }
        m_min = reader.Read<float>();
        m_max = reader.Read<float>();
    }
}
