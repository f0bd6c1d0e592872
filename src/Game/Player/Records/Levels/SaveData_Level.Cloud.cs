/*
 * Packs a level for cloud copies and builds it again from a cloud document. GetMessage puts a few
 * plain values beside a stream of the level, and Parse takes either that shape or one with
 * separate board, objects and goals texts. The stream has no camera, map version or leaf points:
 * the camera is set to its starting place, and the other two travel beside the stream. WriteStream
 * and ReadStream must keep the same order and widths.
 */
namespace Zuvivi.Player;

// The two short forms in cloud copies.
public sealed partial class SaveData_Level
{
    public void WriteStream(QVBinaryWriter writer)
    {
        try
        {
            writer.Write((sbyte)Format);
            writer.Write(m_currentPoints);
            m_boardData!.WriteStream(writer);
            writer.Write(m_drawnObjectsData!.Count);
            foreach (var item in m_drawnObjectsData)
                item.WriteStream(writer);
            // ReadStream takes this count as a short. More than 32767 goals throw here instead of
            // wrapping to a wrong count.
            writer.Write(checked((short)m_goals!.Count));
            foreach (var goal in m_goals)
                goal.WriteStream(writer);
            writer.Write(m_points_Generation);
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "[SaveData_Level] Backup error!");
            throw;
        }
    }

    public void ReadStream(QVBinaryReader reader)
    {
        try
        {
            // The format is a single byte here, unlike the int in save files.
            sbyte version = reader.Read<sbyte>();
            m_currentPoints = reader.Read<int>();
            m_boardData = new SaveData_Board();
            m_boardData.ReadStream(reader);
            int count = reader.ReadCount();
            m_drawnObjectsData = [];
            for (int i = 0; i < count; i++)
            {
                var item = new SaveData_DrawnObject();
                item.ReadStream(reader);
                m_drawnObjectsData.Add(item);
            }
            // Shares the rules for missing goals with Read, but each goal is read in its compact
            // form.
            ReadGoals(reader, reader.Read<short>(), () =>
            {
                var goal = new SaveData_Goal();
                goal.ReadStream(reader);
                return goal;
            });
            // The generation is last, so it is skipped for versions before 9 and for data that
            // ends here; the field then keeps the value it had.
            if (version >= 9 && reader.BytesLeft > 0)
                m_points_Generation = reader.Read<int>();
            ReloadGameDataInitCamera();
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "[SaveData_Level] Read error!");
            throw;
        }
    }

    public Dictionary<string, object?> GetMessage() =>
        new()
        {
            ["points"] = m_currentPoints,
            ["points_Generation"] = m_points_Generation,
            ["curLeafPoints"] = curLeafPoints,
            ["version"] = m_mapVersion,
            ["stream"] = QVSaveLoad.GetSaveStream(this),
        };

    /// <summary>The level of a cloud document; null when it is empty or damaged.</summary>
    public static SaveData_Level? Parse(Dictionary<string, object?>? dict)
    {
        if (dict is not { Count: > 0 })
            return null;
        try
        {
            // Values the stream doesn't carry, such as the play timer, map version and leaf
            // points, have to be set here.
            var level = new SaveData_Level
            {
                m_currentPoints = ServerUtils.GetInt(dict, "points"),
                m_points_Generation = ServerUtils.GetInt(dict, "points_Generation"),
                curLeafPoints = ServerUtils.GetInt(dict, "curLeafPoints"),
                m_playTimeData = SaveData_Timer.Default,
                m_mapVersion = ServerUtils.GetInt(dict, "version"),
            };
            string stream = ServerUtils.GetString(dict, "stream");
            // The key's presence decides the shape, not its content: a stream that can't be loaded
            // gives null and doesn't fall back to the separate texts.
            if (dict.ContainsKey("stream"))
            {
                if (!QVSaveLoad.TryInitFromStream(level, stream))
                    return null;
            }
            else
            {
                level.m_boardData = SaveData_Board.Parse(ServerUtils.GetString(dict, "board"));
                level.m_drawnObjectsData = SaveRecord.ParseList(ServerUtils.GetString(dict, "objs", "[]"), SaveData_DrawnObject.Parse);
                level.ReloadGameDataInitCamera();
                // A document without the goals key is read as "[]".
                level.m_goals = SaveRecord.ParseList(ServerUtils.GetString(dict, "goals", "[]"), SaveData_Goal.Parse);
            }
            return level;
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "SaveData_Level Parse error!");
            return null;
        }
    }
}
