/*
 * Keeps summary figures of the camp and converts them to and from a sync object and a versioned
 * binary form. Export and Import find values by key, so their order is free there. Write and Read
 * depend on position: a new value goes at the end, with a higher Format and a matching check in
 * Read. The constructors that take a source only pass it to Read or Import, after the field
 * initializers have run.
 */
namespace Zuvivi.Player;

/// <summary>The save record of what other screens show of the camp while it isn't loaded.</summary>
public sealed class SaveData_HomeStats : ISyncObject, IBinarySerialization
{
    // 2  the sleep discount and the best home
    // 3  the score's roll-overs
    public const int Format = 3;

    public int m_zuviviPower;
    public int m_unhealedLand;
    public int m_healedLand;
    public int m_fogTilesLeft;
    public int m_runningScore;
    public int m_runningScore_Generation;
    public string m_bestZuvivi1 = "";
    public string m_bestZuvivi2 = "";
    public string m_bestZuvivi3 = "";
    public int m_starsEarned;
    /// <summary>
    /// This and the home ID below start with real values because Read leaves them alone for data of
    /// format 1.
    /// </summary>
    public int m_homeSleepDiscount = 1;
    public string m_bestHomeId = "MonsterHouse_1";

    public SaveData_HomeStats() { }

    public SaveData_HomeStats(QVBinaryReader reader) => Read(reader);

    public SaveData_HomeStats(QVSyncObject sync) => Import(sync);

    public QVSyncObject Export()
    {
        var sync = new SyncData_HomeStats();
        sync.SetValue(SyncData_HomeStats.Keys.ZuviviPower, m_zuviviPower);
        sync.SetValue(SyncData_HomeStats.Keys.UnhealedLand, m_unhealedLand);
        sync.SetValue(SyncData_HomeStats.Keys.HealedLand, m_healedLand);
        sync.SetValue(SyncData_HomeStats.Keys.FogTilesLeft, m_fogTilesLeft);
        sync.SetValue(SyncData_HomeStats.Keys.RunningScore, m_runningScore);
        sync.SetValue(SyncData_HomeStats.Keys.BestZuvivi1, m_bestZuvivi1);
        sync.SetValue(SyncData_HomeStats.Keys.BestZuvivi2, m_bestZuvivi2);
        sync.SetValue(SyncData_HomeStats.Keys.BestZuvivi3, m_bestZuvivi3);
        sync.SetValue(SyncData_HomeStats.Keys.StarsEarned, m_starsEarned);
        sync.SetValue(SyncData_HomeStats.Keys.HomeSleepDiscount, m_homeSleepDiscount);
        sync.SetValue(SyncData_HomeStats.Keys.BestHomeId, m_bestHomeId);
        sync.SetValue(SyncData_HomeStats.RunningScoreGeneration, m_runningScore_Generation);
        return sync;
    }

    /// <summary>
    /// Overwrites every field, whatever the record held before. A null string becomes empty, so the
    /// string fields stay non-null.
    /// </summary>
    public void Import(QVSyncObject sync)
    {
        m_zuviviPower = sync.GetInt(SyncData_HomeStats.Keys.ZuviviPower);
        m_unhealedLand = sync.GetInt(SyncData_HomeStats.Keys.UnhealedLand);
        m_healedLand = sync.GetInt(SyncData_HomeStats.Keys.HealedLand);
        m_fogTilesLeft = sync.GetInt(SyncData_HomeStats.Keys.FogTilesLeft);
        m_runningScore = sync.GetInt(SyncData_HomeStats.Keys.RunningScore);
        m_bestZuvivi1 = sync.GetString(SyncData_HomeStats.Keys.BestZuvivi1) ?? "";
        m_bestZuvivi2 = sync.GetString(SyncData_HomeStats.Keys.BestZuvivi2) ?? "";
        m_bestZuvivi3 = sync.GetString(SyncData_HomeStats.Keys.BestZuvivi3) ?? "";
        m_starsEarned = sync.GetInt(SyncData_HomeStats.Keys.StarsEarned);
        m_homeSleepDiscount = sync.GetInt(SyncData_HomeStats.Keys.HomeSleepDiscount);
        m_bestHomeId = sync.GetString(SyncData_HomeStats.Keys.BestHomeId) ?? "";
        m_runningScore_Generation = sync.GetInt(SyncData_HomeStats.RunningScoreGeneration);
    }

    /// <summary>
    /// Writes the newest format only, with values grouped by the format that brought them in: first
    /// those of format 1 up to the stars, then the two of format 2, then the generation. Moving a
    /// line here without moving its partner in Read makes all later values come out wrong.
    /// </summary>
    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(m_zuviviPower);
        writer.Write(m_unhealedLand);
        writer.Write(m_healedLand);
        writer.Write(m_fogTilesLeft);
        writer.Write(m_runningScore);
        writer.Write(m_bestZuvivi1);
        writer.Write(m_bestZuvivi2);
        writer.Write(m_bestZuvivi3);
        writer.Write(m_starsEarned);
        writer.Write(m_homeSleepDiscount);
        writer.Write(m_bestHomeId);
        writer.Write(m_runningScore_Generation);
    }

    public void Read(QVBinaryReader reader)
    {
        int format = reader.Read<int>();
        // A format below 1 has no body; a new record then keeps its initial values.
        if (format < 1)
            return;
        m_zuviviPower = reader.Read<int>();
        m_unhealedLand = reader.Read<int>();
        m_healedLand = reader.Read<int>();
        m_fogTilesLeft = reader.Read<int>();
        m_runningScore = reader.Read<int>();
        m_bestZuvivi1 = reader.Read<string>();
        m_bestZuvivi2 = reader.Read<string>();
        m_bestZuvivi3 = reader.Read<string>();
        m_starsEarned = reader.Read<int>();
        // Format 1 data ends after the stars. Reading on would take bytes that belong to whatever
        // comes next, so a new record keeps a discount of 1 and its initial home ID.
        if (format >= 2)
        {
            m_homeSleepDiscount = reader.Read<int>();
            m_bestHomeId = reader.Read<string>();
        }
        // Data of format 2 stops before this value, which leaves the generation at 0 in a new
        // record.
        if (format >= 3)
            m_runningScore_Generation = reader.Read<int>();
    }
}
