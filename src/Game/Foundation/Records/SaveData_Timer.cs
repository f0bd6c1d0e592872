/*
 * Holds a countdown's remaining and original time, with an optional range, and converts them to
 * and from four forms: a sync object, full bytes, compact bytes and a dictionary of texts. The
 * range is a nested SaveData_RangeF that follows the timer's own fields in the same byte form.
 * Each reader must take the fields in the order its writer put them, as the bytes carry no names.
 */
namespace Zuvivi.Foundation;

/// <summary>The save record of a countdown.</summary>
public sealed class SaveData_Timer : ISyncObject
{
    public const int Format = 1;

    public float m_timeLeft;
    public float m_originalTime;
    /// <summary>
    /// Tells the byte forms whether a range follows. Set it together with m_timeRange: when true,
    /// Write and Backup use the range without a null check.
    /// </summary>
    public bool m_exists_timeRange;
    public SaveData_RangeF? m_timeRange;

    public SaveData_Timer() { }

    public SaveData_Timer(QVBinaryReader reader) => Read(reader);

    public SaveData_Timer(QVSyncObject sync) => Import(sync);

    /// <summary>A countdown of one second, as records without their own get it.</summary>
    public static SaveData_Timer Default => new() { m_timeLeft = Timer.k_defaultTimerTime, m_originalTime = Timer.k_defaultTimerTime };

    public QVSyncObject Export()
    {
        var sync = new SyncData_Timer();
        sync.SetValue(SyncData_Timer.Keys.TimeLeft, m_timeLeft);
        sync.SetValue(SyncData_Timer.Keys.OriginalTime, m_originalTime);
        // Goes by the range itself and not by the flag; a missing key is how Import learns that
        // there is none.
        if (m_timeRange is not null)
            sync.TakeOver(SyncData_Timer.Keys.TimeRange, m_timeRange.Export());
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        m_timeLeft = sync.GetFloat(SyncData_Timer.Keys.TimeLeft);
        m_originalTime = sync.GetFloat(SyncData_Timer.Keys.OriginalTime);
        m_exists_timeRange = sync.HasKey(SyncData_Timer.Keys.TimeRange);
        m_timeRange = m_exists_timeRange ? new SaveData_RangeF(sync.GetSyncObjectReference(SyncData_Timer.Keys.TimeRange)) : null;
    }

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(m_timeLeft);
        writer.Write(m_originalTime);
        // The flag is always written, so a reader knows whether to go on: the record takes 13
        // bytes without a range and 25 with one.
        writer.Write(m_exists_timeRange);
        if (m_exists_timeRange)
            m_timeRange!.Write(writer);
    }

    public void Read(QVBinaryReader reader)
    {
        int format = reader.Read<int>();
        // Leaves before any field is read, so a timer built from such bytes keeps its zeros and
        // has no range.
        if (format < 1)
        {
            SaveRecord.ReportFormat(format, this);
            return;
        }
        m_timeLeft = reader.Read<float>();
        m_originalTime = reader.Read<float>();
        m_exists_timeRange = reader.Read<bool>();
        if (m_exists_timeRange)
            m_timeRange = new SaveData_RangeF(reader);
    }

    public void Backup(QVBinaryWriter writer)
    {
        writer.Write((sbyte)Format);
        writer.Write(m_timeLeft);
        writer.Write(m_originalTime);
        writer.Write(m_exists_timeRange);
        if (m_exists_timeRange)
            m_timeRange!.Backup(writer);
    }

    public void Restore(QVBinaryReader reader)
    {
        sbyte version = reader.Read<sbyte>();
        if (version < 1)
        {
            SaveRecord.ReportVersion(version, this, "Timer Restore ");
            return;
        }
        m_timeLeft = reader.Read<float>();
        m_originalTime = reader.Read<float>();
        m_exists_timeRange = reader.Read<bool>();
        if (m_exists_timeRange)
        {
            // Built empty and then restored, because the constructor that takes a reader calls
            // Read, which expects a four-byte format number where Backup wrote one byte.
            m_timeRange = new SaveData_RangeF();
            m_timeRange.Restore(reader);
        }
    }

    /// <summary>
    /// Gives the entries that Parse understands. Values are rounded to two decimals, so 1.239
    /// becomes "1.24" and doesn't come back exactly.
    /// </summary>
    public Dictionary<string, object?> GetMessage()
    {
        var dict = new Dictionary<string, object?>
        {
            ["left"] = SaveRecord.Fixed(m_timeLeft),
            ["original"] = SaveRecord.Fixed(m_originalTime),
        };
        if (m_exists_timeRange && m_timeRange is not null)
        {
            dict["time_min"] = SaveRecord.Fixed(m_timeRange.m_min);
            dict["time_max"] = SaveRecord.Fixed(m_timeRange.m_max);
        }
        return dict;
    }

    /// <summary>
    /// Turns JSON with the keys of GetMessage into a timer. Null or empty text gives null, so
    /// callers must handle a missing timer.
    /// </summary>
    public static SaveData_Timer? Parse(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return null;
        var dict = SaveRecord.Dict(text);
        var timer = new SaveData_Timer
        {
            m_timeLeft = ServerUtils.GetFloat(dict, "left"),
            m_originalTime = ServerUtils.GetFloat(dict, "original"),
        };
        // This key alone decides whether there is a range; GetMessage writes both limits or
        // neither.
        if (dict.ContainsKey("time_min"))
        {
            timer.m_exists_timeRange = true;
            timer.m_timeRange = new SaveData_RangeF
            {
                m_min = ServerUtils.GetFloat(dict, "time_min"),
                m_max = ServerUtils.GetFloat(dict, "time_max"),
            };
        }
        return timer;
    }
}
