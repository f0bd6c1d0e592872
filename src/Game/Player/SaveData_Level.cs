/*
 * Holds a level's progress together with its board, items, camera, goals and timer. It also keeps
 * one current record per session, which is set through CurrentLoadedData and dropped by
 * DisposeLoadedData.
 */
namespace Zuvivi.Player;

/// <summary>A level as the player left it.</summary>
[Pending]
public sealed partial class SaveData_Level
{
    /// <summary>
    /// Looks up the holder on each access, so the record belongs to the session that Session.Of
    /// resolves and not to a static field.
    /// </summary>
    private static Loaded My => Session.Of<Loaded>();

    private sealed class Loaded
    {
        public SaveData_Level? Record;
    }

    /// <summary>The record of the level that is being opened.</summary>
    public static SaveData_Level? CurrentLoadedData { get => My.Record; set => My.Record = value; }

    public int m_currentPoints;
    public int m_points_Generation;
    public SaveData_Board? m_boardData;
    public List<SaveData_DrawnObject>? m_drawnObjectsData;
    public SaveData_Camera? m_cameraData;
    public List<SaveData_Goal>? m_goals;
    public SaveData_Timer? m_playTimeData;
    public bool m_enemyDirector_exists;
    public SaveData_EnemyDirector? m_enemyDirector;
    public bool m_rewardsSavedToFile;
    /// <summary>
    /// A new record has -1, which differs from a map version of 0.
    /// </summary>
    public int m_mapVersion = -1;
    public bool m_levelComplete;
    public float m_timeRemaining;
    public int m_numTimePurchases;
    public string m_assetMapVersion = "";
    public int curLeafPoints;

    public static void DisposeLoadedData() => CurrentLoadedData = null;

    public void CheckToOffsetSaveDataWhenMapChange()
    {
    }
}
