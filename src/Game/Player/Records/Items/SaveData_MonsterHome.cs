/*
 * Keeps the guids of a home's sleepers and relaxers, and an optional time stamp for the end of
 * sleep. Export and Import store the guids as text in a sync object, and GetMessage and Parse use
 * a dictionary. Write and Read, and Backup and Restore, are two binary pairs that differ in the
 * header and in the time stamp's form but share WriteGuids and ReadGuids for the part between. A
 * change to those two helpers therefore changes both binary forms at once.
 */
using System.Globalization;

namespace Zuvivi.Player;

/// <summary>The home's part of an item record: who sleeps and rests in it, and until when.</summary>
public sealed class SaveData_MonsterHome : ISyncObject
{
    public const int Format = 1;

    public List<ulong>? m_sleeperGuids;
    public List<ulong>? m_relaxerGuids;
    /// <summary>
    /// Decides whether the time stamp is written. The writers use m_sleepTimeAppointment without a
    /// null check, so set this only together with it.
    /// </summary>
    public bool m_existsSleepAppt;
    public SaveData_TimeStamp? m_sleepTimeAppointment;

    public SaveData_MonsterHome() { }

    public SaveData_MonsterHome(QVBinaryReader reader) => Read(reader);

    public SaveData_MonsterHome(QVSyncObject sync) => Import(sync);

    public QVSyncObject Export()
    {
        var sync = new SyncData_MonsterHome();
        sync.TakeOver(SyncData_MonsterHome.Keys.SleeperGuids, QVSyncUtils.SerializeList(ServerUtils.ToStringList(m_sleeperGuids)));
        sync.TakeOver(SyncData_MonsterHome.Keys.RelaxerGuids, QVSyncUtils.SerializeList(ServerUtils.ToStringList(m_relaxerGuids)));
        if (m_existsSleepAppt)
            sync.TakeOver(SyncData_MonsterHome.Keys.SleepTimeAppointment, m_sleepTimeAppointment!.Export());
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        m_sleeperGuids = ImportGuids(sync.GetSyncObjectReference(SyncData_MonsterHome.Keys.SleeperGuids), "sleeper");
        m_relaxerGuids = ImportGuids(sync.GetSyncObjectReference(SyncData_MonsterHome.Keys.RelaxerGuids), "relaxer");
        // The presence of the key is what sets the flag, which is why Export leaves the key out
        // when there is no appointment.
        m_existsSleepAppt = sync.TryGetNested(SyncData_MonsterHome.Keys.SleepTimeAppointment, out var appointment);
        m_sleepTimeAppointment = m_existsSleepAppt ? new SaveData_TimeStamp(appointment) : null;
    }

    private static List<ulong> ImportGuids(QVSyncObject texts, string whose)
    {
        var guids = new List<ulong>();
        foreach (string text in texts.GetStrings())
        {
            // NumberStyles.None takes digits only, so "42" passes while "+42", " 42" and "-1"
            // fail, as does a number beyond the range of ulong. A bad text is logged and skipped,
            // and the other guids are kept.
            if (ulong.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out ulong guid))
                guids.Add(guid);
            else
                Session.Log.Error($"Failed to import {whose} guid: {text}");
        }
        return guids;
    }

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        WriteGuids(writer);
        if (m_existsSleepAppt)
            m_sleepTimeAppointment!.Write(writer);
    }

    public void Read(QVBinaryReader reader)
    {
        int format = reader.Read<int>();
        if (format < 1)
        {
            // The report is all that happens for such a format: no field is changed and nothing
            // more is read.
            SaveRecord.ReportFormat(format, this);
            return;
        }
        ReadGuids(reader);
        // ReadGuids has just set the flag from the stream, so this test has to come after it.
        if (m_existsSleepAppt)
            m_sleepTimeAppointment = new SaveData_TimeStamp(reader);
    }

    public void Backup(QVBinaryWriter writer)
    {
        writer.Write((sbyte)Format);
        WriteGuids(writer);
        if (m_existsSleepAppt)
            m_sleepTimeAppointment!.Backup(writer);
    }

    public void Restore(QVBinaryReader reader)
    {
        sbyte version = reader.Read<sbyte>();
        if (version < 1)
        {
            SaveRecord.ReportVersion(version, this, "");
            return;
        }
        ReadGuids(reader);
        if (m_existsSleepAppt)
        {
            // Restore is the counterpart of the time stamp's Backup, whereas the constructor used
            // in Read goes with its Write.
            m_sleepTimeAppointment = new SaveData_TimeStamp();
            m_sleepTimeAppointment.Restore(reader);
        }
    }

    private void WriteGuids(QVBinaryWriter writer)
    {
        // Sleepers come first, then relaxers, each as a count followed by the guids. A null list
        // counts as 0 and is read back as an empty one. Sleepers 7 and 9 with null relaxers and no
        // appointment give 2, 7, 9, 0, false.
        foreach (var guids in (List<ulong>?[])[m_sleeperGuids, m_relaxerGuids])
        {
            writer.Write(guids?.Count ?? 0);
            foreach (ulong guid in guids ?? [])
                writer.Write(guid);
        }
        writer.Write(m_existsSleepAppt);
    }

    private void ReadGuids(QVBinaryReader reader)
    {
        // Both lists look the same in the stream, so swapping these two calls would raise no error
        // but would turn sleepers into relaxers.
        m_sleeperGuids = ReadList();
        m_relaxerGuids = ReadList();
        m_existsSleepAppt = reader.Read<bool>();

        List<ulong> ReadList()
        {
            int count = reader.ReadCount(sizeof(ulong));
            var guids = new List<ulong>(count);
            for (int i = 0; i < count; i++)
                guids.Add(reader.Read<ulong>());
            return guids;
        }
    }

    public Dictionary<string, object?> GetMessage()
    {
        var dict = new Dictionary<string, object?>
        {
            ["sleeps"] = ServerUtils.ToStringList(m_sleeperGuids),
            ["relaxer"] = ServerUtils.ToStringList(m_relaxerGuids),
        };
        // Parse goes by whether this key exists, so it must be absent when there is no
        // appointment.
        if (m_existsSleepAppt)
            dict["appointment"] = m_sleepTimeAppointment!.m_timestamp.ToString(CultureInfo.InvariantCulture);
        return dict;
    }

    public static SaveData_MonsterHome? Parse(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return null;
        var dict = SaveRecord.Dict(text);
        // A missing key leaves its list null, which WriteGuids accepts and writes as an empty
        // list.
        var home = new SaveData_MonsterHome { m_sleeperGuids = Guids("sleeps"), m_relaxerGuids = Guids("relaxer") };
        if (dict.ContainsKey("appointment"))
        {
            home.m_existsSleepAppt = true;
            home.m_sleepTimeAppointment = new SaveData_TimeStamp(ServerUtils.GetUlong(dict, "appointment"));
        }
        return home;

        List<ulong>? Guids(string key) => dict.ContainsKey(key) ? Json.Read<List<ulong>>(ServerUtils.GetString(dict, key)) : null;
    }
}
