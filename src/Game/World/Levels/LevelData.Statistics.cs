namespace Zuvivi.Worlds;

// What the player has achieved in the level; each level loads and saves its own.
public sealed partial class LevelData
{
    public int TimesWon { get; set; }

    public int TimesLost { get; set; }

    /// <summary>The most stars of one win.</summary>
    public int MaxStarsAchieved { get; set; }

    /// <summary>0 when there is none on the present map.</summary>
    public int HighScore { get; set; }

    /// <summary>Seconds; 0 or less when there is none yet.</summary>
    public float BestTime { get; set; } = -1;

    public int TimesWonSinceLastReward { get; set; }

    public int NumProgressRewardsCollected { get; set; }

    public int TimesExitedWithoutEnd { get; set; }

    /// <summary>The saved board is to go: the level has ended.</summary>
    public bool IsDeleteCurrentLevel { get; set; }

    /// <summary>What is known of a camp while it isn't loaded.</summary>
    public SaveData_HomeStats? HomeStats { get; set; }

    public bool EverCompleted => TimesWon > 0;

    public int TimesPlayed => TimesWon + TimesLost;

    /// <summary>Seconds of a good time that count as the best time before there is one.</summary>
    public static float k_goodTimeMultForDefaultBestTime => Tuning.Current.k_goodTimeMultForDefaultBestTime;

    public bool HasMapOfRecords => MyEasySave.HasKey(RecordMapKey);

    private string RecordMapKey => "LevelRecordMap_" + LevelID;

    /// <summary>Best time and points count for the map on which they were reached: another may not allow them.</summary>
    public void ForgetRecordsOfOlderMap()
    {
        if (MyEasySave.Load(RecordMapKey, MapVersion) != MapVersion)
            (HighScore, BestTime) = (0, 0);
    }

    public void KeepMapOfRecords() => MyEasySave.Save(RecordMapKey, MapVersion);

    public void LoadSaveFileData()
    {
        if (QVSaveLoad.LoadLevelStats(LevelID) is { } record)
            InitWithSaveFileData(record);
        else
            NoSaveFile_SetDefaults();
    }

    public void TryLoadHomeStats()
    {
        if (IsAHomeArea && QVSaveLoad.LoadHomeStats(LevelID) is { } record)
            HomeStats = record;
    }

    public void InitWithSaveFileData(SaveData_LevelStats data)
    {
        TimesWon = data.m_timesWon;
        TimesLost = data.m_timesLost;
        MaxStarsAchieved = data.m_maxStarsAchieved;
        HighScore = data.m_highScore;
        BestTime = data.m_bestTime;
        TimesWonSinceLastReward = data.m_timesWonSinceLastReward;
        NumProgressRewardsCollected = data.m_numProgressRewardsCollected;
        TimesExitedWithoutEnd = data.m_timesExitedWithoutEnd;
        IsDeleteCurrentLevel = data.m_isDeleteData;
    }

    public void NoSaveFile_SetDefaults()
    {
        InitWithSaveFileData(new SaveData_LevelStats());
        BestTime = k_goodTimeMultForDefaultBestTime * TimeTarget_Good;
    }

    public SaveData_LevelStats GetSaveDataObject() =>
        new()
        {
            m_timesWon = TimesWon,
            m_timesLost = TimesLost,
            m_maxStarsAchieved = MaxStarsAchieved,
            m_highScore = HighScore,
            m_bestTime = BestTime,
            m_timesWonSinceLastReward = TimesWonSinceLastReward,
            m_numProgressRewardsCollected = NumProgressRewardsCollected,
            m_timesExitedWithoutEnd = TimesExitedWithoutEnd,
            m_isDeleteData = IsDeleteCurrentLevel,
        };

    /// <summary>Counts a level as won whose results were lost, so that what comes after it is open.</summary>
    public void ResetWinSaveDataToUnlock(int winTimes)
    {
        (TimesLost, HighScore, TimesWon) = (0, 1, Math.Max(winTimes, 1));
        MaxStarsAchieved = IsChallengeActiveLevel ? 0 : ActiveStarGoals.Count;
    }
}
