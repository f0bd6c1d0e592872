/*
 * Saves a target template's name, the time left and a speed-up cost in four forms: sync objects,
 * full bytes, backup bytes and messages. Each form has its own writer and reader, and in the two
 * byte forms the reader must take the fields in exactly the order in which the writer put them.
 * The nested timer is saved in the matching form of SaveData_Timer. A missing timer is left out of
 * sync objects and messages, but in bytes a blank one takes its place.
 */
namespace Zuvivi.Player;

/// <summary>The save record of a construction site.</summary>
public sealed class SaveData_Constructible : ISyncObject
{
    public const int Format = 1;

    public string m_targetTemplateName = "";
    public SaveData_Timer? m_timeLeft;
    public int m_speedUpCost;

    public SaveData_Constructible() { }

    public SaveData_Constructible(QVBinaryReader reader) => Read(reader);

    public SaveData_Constructible(QVSyncObject sync) => Import(sync);

    public QVSyncObject Export()
    {
        var sync = new SyncData_Constructible();
        sync.SetValue(SyncData_Constructible.Keys.TargetTemplateName, m_targetTemplateName);
        if (m_timeLeft is not null)
            sync.TakeOver(SyncData_Constructible.Keys.TimeLeft, m_timeLeft.Export());
        sync.SetValue(SyncData_Constructible.Keys.SpeedUpCost, m_speedUpCost);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        m_targetTemplateName = sync.GetString(SyncData_Constructible.Keys.TargetTemplateName) ?? "";
        // Without a nested timer m_timeLeft stays as it was, which is null on a new record.
        if (sync.TryGetNested(SyncData_Constructible.Keys.TimeLeft, out var timer))
            m_timeLeft = new SaveData_Timer(timer);
        m_speedUpCost = sync.GetInt(SyncData_Constructible.Keys.SpeedUpCost);
    }

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(m_targetTemplateName);
        (m_timeLeft ?? new SaveData_Timer()).Write(writer);
        writer.Write(m_speedUpCost);
    }

    public void Read(QVBinaryReader reader)
    {
        int format = reader.Read<int>();
        if (format < 1)
        {
            SaveRecord.ReportFormat(format, this);
            return;
        }
        m_targetTemplateName = reader.Read<string>();
        // No flag comes before the timer, because Write puts a blank one where the record had
        // null. A null timer therefore comes back as an object.
        m_timeLeft = new SaveData_Timer(reader);
        m_speedUpCost = reader.Read<int>();
    }

    public void Backup(QVBinaryWriter writer)
    {
        // The version takes one byte here but four in Write, so Restore can't read what Write
        // made, nor Read what Backup made.
        writer.Write((sbyte)Format);
        writer.Write(m_targetTemplateName);
        (m_timeLeft ?? new SaveData_Timer()).Backup(writer);
        writer.Write(m_speedUpCost);
    }

    public void Restore(QVBinaryReader reader)
    {
        sbyte version = reader.Read<sbyte>();
        if (version < 1)
        {
            SaveRecord.ReportVersion(version, this);
            return;
        }
        m_targetTemplateName = reader.Read<string>();
        m_timeLeft = new SaveData_Timer();
        m_timeLeft.Restore(reader);
        m_speedUpCost = reader.Read<int>();
    }

    public Dictionary<string, object?> GetMessage()
    {
        var dict = new Dictionary<string, object?>();
        ServerUtils.SendString(dict, "target", m_targetTemplateName);
        if (m_timeLeft is not null)
            dict["left"] = m_timeLeft.GetMessage();
        ServerUtils.SendInt(dict, "speedup", m_speedUpCost);
        return dict;
    }

    public static SaveData_Constructible? Parse(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return null;
        var dict = SaveRecord.Dict(text);
        return new SaveData_Constructible
        {
            m_targetTemplateName = ServerUtils.GetString(dict, "target"),
            m_timeLeft = SaveData_Timer.Parse(ServerUtils.GetString(dict, "left")),
            m_speedUpCost = ServerUtils.GetInt(dict, "speedup"),
        };
    }
}
