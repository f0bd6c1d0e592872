/*
 * Stores how many purple stars are left and the appointment for more, as a sync tree or as bytes.
 * Read is guarded: if TryRead throws, FailedRead logs the error and fills in both fields, so the
 * caller gets a usable record and no exception. Import has no such guard.
 */
using static Zuvivi.Player.SyncData_PurpleStarManager.Keys;

namespace Zuvivi.Player;

/// <summary>The save record of the purple stars that are left, and of when more come.</summary>
public sealed class SaveData_PurpleStarManager : ISyncObject, IBinarySerialization
{
    public const int Format = 1;

    private const int SecondsUntilMore = 8 * TimeStamp.k_SECONDS_IN_HOUR;

    public SaveData_TimeStamp? m_purpleStarAppt;
    public int m_purpleStarsLeft;

    public SaveData_PurpleStarManager() { }

    public SaveData_PurpleStarManager(QVBinaryReader reader) => Read(reader);

    public SaveData_PurpleStarManager(QVSyncObject sync) => Import(sync);

    public QVSyncObject Export()
    {
        var sync = new SyncData_PurpleStarManager();
        // A null appointment leaves its key out, and Import turns that back into null.
        if (m_purpleStarAppt is not null)
            sync.TakeOver(PurpleStarAppt, m_purpleStarAppt.Export());
        sync.SetValue(PurpleStarsLeft, m_purpleStarsLeft);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        m_purpleStarAppt = sync.TryGetNested(PurpleStarAppt, out var appointment) ? new SaveData_TimeStamp(appointment) : null;
        m_purpleStarsLeft = sync.GetInt(PurpleStarsLeft);
    }

    /// <summary>
    /// The bytes have no flag for a missing appointment, so a default one is written and Read gives
    /// an object, not null.
    /// </summary>
    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(m_purpleStarsLeft);
        (m_purpleStarAppt ?? new SaveData_TimeStamp()).Write(writer);
    }

    public void Read(QVBinaryReader reader)
    {
        try
        {
            TryRead(reader);
        }
        catch (Exception e)
        {
            FailedRead(e);
        }
    }

    private void TryRead(QVBinaryReader reader)
    {
        int format = reader.Read<int>();
        // A bad number is not treated as an exception here: unless the report throws, the fields
        // keep their values and FailedRead is not called.
        if (format < 1)
        {
            SaveRecord.ReportFormat(format, this);
            return;
        }
        m_purpleStarsLeft = reader.Read<int>();
        m_purpleStarAppt = new SaveData_TimeStamp(reader);
    }

    private void FailedRead(Exception e)
    {
        MyDebug.LogErrorSp(e, "Failed to load Purple Star Manager data. Filling with defaults.");
        // Reset as well, because TryRead may have set the count before the appointment failed.
        m_purpleStarsLeft = 0;
        m_purpleStarAppt = new SaveData_TimeStamp(new TimeStamp(SecondsUntilMore));
    }
}
