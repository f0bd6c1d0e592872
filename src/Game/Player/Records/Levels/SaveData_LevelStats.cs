/*
 * Keeps a level's results and converts them between a sync object, a versioned save-file form, a
 * compact stream and a dictionary for cloud documents. Read handles older formats, including
 * values that are no longer kept but still have to be passed over. The stream holds the counts in
 * two bytes each, so very large ones are capped. Parse accepts cloud text as JSON or as a stream
 * and picks the reader by the braces. In both binary forms the order of values must match between
 * writer and reader.
 */
namespace Zuvivi.Player;

/// <summary>The save record of what the player has achieved in a level.</summary>
public sealed class SaveData_LevelStats : ISyncObject, IBinarySerialization, IMMKVByteStream
{
    // 2  progress rewards
    // 3  a list that nobody needs is gone
    // 4  exits without an end
    // 5  the mark to delete the level's save
    public const int Format = 5;

    public int m_timesWon;
    public int m_timesLost;
    public int m_maxStarsAchieved;
    public int m_highScore;
    public float m_bestTime;
    public int m_timesWonSinceLastReward;
    public int m_numProgressRewardsCollected;
    public int m_timesExitedWithoutEnd;
    /// <summary>
    /// Carried by the sync object and both binary forms. The dictionary form has no key for it, so
    /// it stays false in a record parsed from JSON.
    /// </summary>
    public bool m_isDeleteData;

    public SaveData_LevelStats() { }

    public SaveData_LevelStats(QVBinaryReader reader) => Read(reader);

    public SaveData_LevelStats(QVSyncObject sync) => Import(sync);

    /// <summary>
    /// Invariant formatting keeps the decimal point in the best time the same on every system.
    /// </summary>
    public override string ToString() =>
        FormattableString.Invariant(
            $"m_timesWon: {m_timesWon}, m_timesLost: {m_timesLost}, m_maxStarsAchieved: {m_maxStarsAchieved}, m_highScore: {m_highScore}, m_bestTime: {m_bestTime}, m_timesWonSinceLastReward: {m_timesWonSinceLastReward}, m_numProgressRewardsCollected: {m_numProgressRewardsCollected}, m_timesExitedWithoutEnd: {m_timesExitedWithoutEnd}"
        );

    public QVSyncObject Export()
    {
        var sync = new SyncData_LevelStats();
        sync.SetValue(SyncData_LevelStats.Keys.TimesWon, m_timesWon);
        sync.SetValue(SyncData_LevelStats.Keys.TimesLost, m_timesLost);
        sync.SetValue(SyncData_LevelStats.Keys.MaxStarsAchieved, m_maxStarsAchieved);
        sync.SetValue(SyncData_LevelStats.Keys.HighScore, m_highScore);
        sync.SetValue(SyncData_LevelStats.Keys.BestTime, m_bestTime);
        sync.SetValue(SyncData_LevelStats.Keys.TimesWonSinceLastReward, m_timesWonSinceLastReward);
        sync.SetValue(SyncData_LevelStats.Keys.NumProgressRewardsCollected, m_numProgressRewardsCollected);
        sync.SetValue(SyncData_LevelStats.Keys.TimesExitedWithoutEnd, m_timesExitedWithoutEnd);
        sync.SetValue(SyncData_LevelStats.Keys.IsDeleteData, m_isDeleteData);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        m_timesWon = sync.GetInt(SyncData_LevelStats.Keys.TimesWon);
        m_timesLost = sync.GetInt(SyncData_LevelStats.Keys.TimesLost);
        m_maxStarsAchieved = sync.GetInt(SyncData_LevelStats.Keys.MaxStarsAchieved);
        m_highScore = sync.GetInt(SyncData_LevelStats.Keys.HighScore);
        m_bestTime = sync.GetFloat(SyncData_LevelStats.Keys.BestTime);
        m_timesWonSinceLastReward = sync.GetInt(SyncData_LevelStats.Keys.TimesWonSinceLastReward);
        m_numProgressRewardsCollected = sync.GetInt(SyncData_LevelStats.Keys.NumProgressRewardsCollected);
        m_timesExitedWithoutEnd = sync.GetInt(SyncData_LevelStats.Keys.TimesExitedWithoutEnd);
        m_isDeleteData = sync.GetBool(SyncData_LevelStats.Keys.IsDeleteData);
    }

    /// <summary>
    /// The last two values are the newest, each with its own format check in Read. Add new ones
    /// after them and raise Format.
    /// </summary>
    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(m_timesWon);
        writer.Write(m_timesLost);
        writer.Write(m_maxStarsAchieved);
        writer.Write(m_highScore);
        writer.Write(m_bestTime);
        writer.Write(m_timesWonSinceLastReward);
        writer.Write(m_numProgressRewardsCollected);
        writer.Write(m_timesExitedWithoutEnd);
        writer.Write(m_isDeleteData);
    }

    public void Read(QVBinaryReader reader)
    {
        int format = reader.Read<int>();
        // Data before format 4 has no such count and gets 1. This is set ahead of the early
        // return, so it holds for a format below 1 as well.
        m_timesExitedWithoutEnd = 1;
        if (format < 1)
            return;
        m_timesWon = reader.Read<int>();
        m_timesLost = reader.Read<int>();
        m_maxStarsAchieved = reader.Read<int>();
        m_highScore = reader.Read<int>();
        m_bestTime = reader.Read<float>();
        // Formats 1 and 2 have a list of strings and an int between the best time and the reward
        // counts. Both are read and dropped, because otherwise the next values would be taken from
        // the wrong place.
        if (format < 3)
        {
            reader.ReadList<string>();
            reader.Read<int>();
        }
        // Format 2 has both the dropped list and these counts, so this check must come after the
        // skip. Format 1 ends with the list and int, and the counts stay as they were.
        if (format >= 2)
        {
            m_timesWonSinceLastReward = reader.Read<int>();
            m_numProgressRewardsCollected = reader.Read<int>();
        }
        if (format >= 4)
            m_timesExitedWithoutEnd = reader.Read<int>();
        if (format >= 5)
            m_isDeleteData = reader.Read<bool>();
    }

    public void WriteStream(QVBinaryWriter writer)
    {
        writer.Write((sbyte)Format);
        writer.Write(Narrow(m_timesWon));
        writer.Write(Narrow(m_timesLost));
        writer.Write(Narrow(m_maxStarsAchieved));
        // The high score keeps its full four bytes and isn't capped like the counts.
        writer.Write(m_highScore);
        writer.Write(m_bestTime);
        writer.Write(Narrow(m_timesWonSinceLastReward));
        writer.Write(Narrow(m_numProgressRewardsCollected));
        writer.Write(Narrow(m_timesExitedWithoutEnd));
        writer.Write(m_isDeleteData);

        // Keeps a count within 0 to 65535: 70000 becomes 65535 and -3 becomes 0. A bare cast would
        // wrap 70000 to 4464, which looks like a real count.
        static ushort Narrow(int count) => (ushort)Math.Clamp(count, 0, ushort.MaxValue);
    }

    public void ReadStream(QVBinaryReader reader)
    {
        // The version is read only to move past its byte. Unlike Read, this method takes the same
        // values whatever the version says, so a change to the layout needs a check here.
        reader.Read<sbyte>();
        m_timesWon = reader.Read<ushort>();
        m_timesLost = reader.Read<ushort>();
        m_maxStarsAchieved = reader.Read<ushort>();
        m_highScore = reader.Read<int>();
        m_bestTime = reader.Read<float>();
        m_timesWonSinceLastReward = reader.Read<ushort>();
        m_numProgressRewardsCollected = reader.Read<ushort>();
        m_timesExitedWithoutEnd = reader.Read<ushort>();
        m_isDeleteData = reader.Read<bool>();
    }

    public Dictionary<string, object?> GetMessage()
    {
        var dict = new Dictionary<string, object?>();
        ServerUtils.SendInt(dict, "times_win", m_timesWon);
        ServerUtils.SendInt(dict, "times_lost", m_timesLost);
        ServerUtils.SendInt(dict, "max_achieved", m_maxStarsAchieved);
        ServerUtils.SendInt(dict, "high_score", m_highScore);
        // The best time is the one fractional value, so it goes through SaveRecord.Fixed and not
        // SendInt.
        dict["best_time"] = SaveRecord.Fixed(m_bestTime);
        ServerUtils.SendInt(dict, "times_reward", m_timesWonSinceLastReward);
        ServerUtils.SendInt(dict, "num_collected", m_numProgressRewardsCollected);
        ServerUtils.SendInt(dict, "times_end", m_timesExitedWithoutEnd);
        return dict;
    }

    /// <summary>Reads either form that cloud documents hold: JSON or the compact stream.</summary>
    public static SaveData_LevelStats? Parse(string? text)
    {
        // Null or empty text gives null, which lets a caller tell missing stats from stats that
        // are all zero.
        if (string.IsNullOrEmpty(text))
            return null;
        var stats = new SaveData_LevelStats();
        // Only text with no brace at either end is taken as a stream. A brace at the start or the
        // end is enough to send it to the JSON reader.
        if (!text.StartsWith('{') && !text.EndsWith('}'))
        {
            QVSaveLoad.InitFromStream(stats, text);
            return stats;
        }
        // The keys from here on must match those in GetMessage.
        var dict = SaveRecord.Dict(text);
        stats.m_timesWon = ServerUtils.GetInt(dict, "times_win");
        stats.m_timesLost = ServerUtils.GetInt(dict, "times_lost");
        stats.m_maxStarsAchieved = ServerUtils.GetInt(dict, "max_achieved");
        stats.m_highScore = ServerUtils.GetInt(dict, "high_score");
        stats.m_bestTime = ServerUtils.GetFloat(dict, "best_time");
        stats.m_timesWonSinceLastReward = ServerUtils.GetInt(dict, "times_reward");
        stats.m_numProgressRewardsCollected = ServerUtils.GetInt(dict, "num_collected");
        stats.m_timesExitedWithoutEnd = ServerUtils.GetInt(dict, "times_end");
        return stats;
    }
}
