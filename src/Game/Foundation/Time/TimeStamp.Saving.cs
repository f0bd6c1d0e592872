namespace Zuvivi.Foundation;

// The stamp's save record.
public sealed partial class TimeStamp
{
    public TimeStamp(SaveData_TimeStamp data)
        : this(data.m_timestamp) { }

    public TimeStamp(QVBinaryReader reader)
        : this(new SaveData_TimeStamp(reader)) { }

    public void Restore(QVBinaryReader reader)
    {
        var data = new SaveData_TimeStamp();
        data.Restore(reader);
        m_timestamp = Clamped(data.m_timestamp);
    }

    public void Write(QVBinaryWriter writer) => GetSaveDataObject().Write(writer);

    public SaveData_TimeStamp GetSaveDataObject() => new(m_timestamp = Clamped(m_timestamp));
}
