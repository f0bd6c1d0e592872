/*
 * Writes and reads a whole level as one positional binary record. Write always uses the newest
 * format, while Read accepts older ones by checking the format before each group of values. Nested
 * records such as the board, the goals and the timer read and write themselves in between, so a
 * mistake in one shifts everything after it. ReadHead takes the format and map version, ReadGoals
 * the goal list, and HasMore covers data that ends early. Errors are logged and thrown on to the
 * caller.
 */
namespace Zuvivi.Player;

// The form in save files.
public sealed partial class SaveData_Level
{
    /// <summary>
    /// The board, goals and play timer must be set, as must the enemy director when its flag is
    /// true; a null there throws.
    /// </summary>
    public void Write(QVBinaryWriter writer)
    {
        try
        {
            writer.Write(Format);
            writer.Write(m_mapVersion);
            writer.Write(m_currentPoints);
            m_boardData!.Write(writer);
            ItemRecords.Write(writer, m_drawnObjectsData!);
            // Read expects a camera in all data from format 2 on, so a missing one is written as a
            // single int 0 to hold its place. A null camera therefore comes back as a non-null
            // object.
            if (m_cameraData is not null)
                m_cameraData.Write(writer);
            else
                writer.Write(0);
            writer.Write(m_goals!.Count);
            foreach (var goal in m_goals)
                goal.Write(writer);
            m_playTimeData!.Write(writer);
            // The flag goes first because it tells Read whether a director follows.
            writer.Write(m_enemyDirector_exists);
            if (m_enemyDirector_exists)
                m_enemyDirector!.Write(writer);
            writer.Write(m_rewardsSavedToFile);
            writer.Write(m_levelComplete);
            writer.Write(m_timeRemaining);
            writer.Write(m_numTimePurchases);
            writer.Write(m_assetMapVersion);
            writer.Write(curLeafPoints);
            writer.Write(m_points_Generation);
        }
        catch (Exception e)
        {
            // A record that breaks off must not replace the last whole one.
            MyDebug.LogErrorSp(e, "[SaveData_Level] Write error!");
            throw;
        }
    }

    public void Read(QVBinaryReader reader)
    {
        try
        {
            int format = ReadHead(reader);
            // Defaults for what older data lacks, set before any format check. A format 2 save
            // ends up with no goals, the default timer and -1 as time remaining.
            m_goals = [];
            m_playTimeData = SaveData_Timer.Default;
            m_timeRemaining = -1;
            if (format >= 1)
            {
                m_currentPoints = reader.Read<int>();
                m_boardData = new SaveData_Board(reader);
                m_drawnObjectsData = ItemRecords.Read(reader);
            }
            if (format >= 2)
                m_cameraData = new SaveData_Camera(reader);
            if (format >= 3)
                ReadGoals(reader, reader.Read<int>(), () => new SaveData_Goal(reader));
            // Data may claim format 4 or later and still end here; the defaults above then stand.
            if (format >= 4 && HasMore(reader, 4))
            {
                m_playTimeData = new SaveData_Timer(reader);
                m_enemyDirector_exists = reader.Read<bool>();
                if (m_enemyDirector_exists)
                    m_enemyDirector = new SaveData_EnemyDirector(reader);
                m_rewardsSavedToFile = reader.Read<bool>();
            }
            if (format >= 6 && HasMore(reader, 6))
                m_levelComplete = reader.Read<bool>();
            if (format >= 7)
            {
                m_timeRemaining = reader.Read<float>();
                m_numTimePurchases = reader.Read<int>();
            }
            if (format >= 8)
            {
                m_assetMapVersion = reader.Read<string>();
                curLeafPoints = reader.Read<int>();
            }
            if (format >= 9)
                m_points_Generation = reader.Read<int>();
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "[SaveData_Level] Read error!");
            throw;
        }
    }

    private int ReadHead(QVBinaryReader reader)
    {
        int format = reader.Read<int>();
        // The map version lies directly after the format, ahead of the points, so it must be taken
        // here before Read goes on. For format 4 and below the field keeps its value, -1 in a new
        // record.
        if (format >= 5)
            m_mapVersion = reader.Read<int>();
        return format;
    }

    // Goals may be missing at the end of the data: those start anew. A goal that is there but can't be read fails the
    // record, since all that follows would be read from the wrong place.
    private void ReadGoals(QVBinaryReader reader, int count, Func<SaveData_Goal> read)
    {
        m_goals = [];
        while (m_goals.Count < count)
        {
            // With a count of 5 and data that ends after 3 goals, the list keeps those 3 and the
            // method returns normally. A count of 0 gives an empty list.
            if (reader.BytesLeft == 0)
            {
                MyDebug.LogErrorSp(
                    $"Error loading goals for this level. Expected {count} goals, but only found {m_goals.Count}.\nWill let the rest of the goals reset to default data."
                );
                return;
            }
            m_goals.Add(read());
        }
    }

    /// <summary>
    /// Asks only whether any byte is left, not whether the whole group is there. The format number
    /// serves just for the log.
    /// </summary>
    private static bool HasMore(QVBinaryReader reader, int format)
    {
        if (reader.BytesLeft > 0)
            return true;
        MyDebug.LogErrorSp($"Failed to load Format {format} data for current level. Using default values.");
        return false;
    }
}
