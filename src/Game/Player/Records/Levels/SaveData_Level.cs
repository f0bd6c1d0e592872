namespace Zuvivi.Player;

/// <summary>The save record of a whole level, or of the camp, as the player left it.</summary>
public sealed partial class SaveData_Level : ISyncObject, IBinarySerialization, IMMKVByteStream
{
    // 2  camera
    // 3  goals
    // 4  play timer, enemy director, whether the rewards are saved
    // 5  map version, ahead of everything else
    // 6  whether it is complete
    // 7  time left and bought in a challenge
    // 8  asset map version, leaf points
    // 9  the points' roll-overs
    public const int Format = 9;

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
    public int m_mapVersion = -1;
    public bool m_levelComplete;
    public float m_timeRemaining;
    public int m_numTimePurchases;
    public string m_assetMapVersion = "";
    public int curLeafPoints;

    public SaveData_Level() { }

    public SaveData_Level(QVBinaryReader reader) => Read(reader);

    public SaveData_Level(QVSyncObject sync) => Import(sync);

    /// <summary>The record that was loaded for the level being opened.</summary>
    public static SaveData_Level? CurrentLoadedData
    {
        get => Session.Of<Loaded>().Record;
        set => Session.Of<Loaded>().Record = value;
    }

    public static void DisposeLoadedData() => CurrentLoadedData = null;

    /// <summary>Gives the record the camera's place in a new game.</summary>
    public void ReloadGameDataInitCamera()
    {
        var start = LevelDataManager.LevelData[Level.LevelHomeID] is { HasStartCameraVars: true } camp
            ? camp.StartCameraVars
            : new Vector3(-1.3920093f, 22.62644f, 8.104266f);
        m_cameraData = new SaveData_Camera { m_position = new Vector3(start.X, start.Y, -10), m_orthographicSize = start.Z };
    }

    private sealed class Loaded
    {
        public SaveData_Level? Record;
    }
}
