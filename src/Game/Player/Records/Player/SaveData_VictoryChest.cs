/*
 * Holds a chest's template name, unlock start and started flag, and converts them to and from a
 * sync object or a row of binary fields. The start is kept as a raw number, and UnlockStarted
 * clamps it only when asked: a stored -5 reads as file time 0, while Export still writes -5.
 */
using System.Globalization;
using static Zuvivi.Player.SyncData_VictoryChest.Keys;

namespace Zuvivi.Player;

/// <summary>The save record of a place for victory chests.</summary>
public sealed partial class SaveData_VictoryChest : PlainRecord, ISyncObject
{
    public string m_chestTemplateName = "";

    /// <summary>As a file time.</summary>
    public long m_timeUnlockStarted;

    public bool m_hasStartedUnlocking;

    public SaveData_VictoryChest() { }

    public SaveData_VictoryChest(QVBinaryReader reader) => Read(reader);

    public SaveData_VictoryChest(QVSyncObject sync) => Import(sync);

    /// <summary>In UTC. A damaged file time is clamped to the range of dates.</summary>
    public DateTime UnlockStarted => DateTime.FromFileTimeUtc(Math.Clamp(m_timeUnlockStarted, 0, DateTime.MaxValue.ToFileTimeUtc()));

    public QVSyncObject Export()
    {
        var sync = new SyncData_VictoryChest();
        sync.SetValue(ChestTemplateName, m_chestTemplateName);
        // Goes out as culture-independent decimal text and comes back through GetLong in Import.
        sync.SetValue(TimeUnlockStarted, m_timeUnlockStarted.ToString(CultureInfo.InvariantCulture));
        sync.SetValue(HasStartedUnlocking, m_hasStartedUnlocking);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        // A missing name becomes empty, so the field stays non-null.
        m_chestTemplateName = sync.GetString(ChestTemplateName) ?? "";
        m_timeUnlockStarted = sync.GetLong(TimeUnlockStarted);
        m_hasStartedUnlocking = sync.GetBool(HasStartedUnlocking);
    }

    protected override void WriteFields(QVBinaryWriter writer)
    {
        // The fields carry no names here, so ReadFields must take them in this same order and with
        // the same types.
        writer.Write(m_chestTemplateName);
        writer.Write(m_timeUnlockStarted);
        writer.Write(m_hasStartedUnlocking);
    }

    protected override void ReadFields(QVBinaryReader reader)
    {
        m_chestTemplateName = reader.Read<string>();
        m_timeUnlockStarted = reader.Read<long>();
        m_hasStartedUnlocking = reader.Read<bool>();
    }
}
