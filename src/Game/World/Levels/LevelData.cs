namespace Zuvivi.Worlds;

/// <summary>A level's data outside of play: its table row, the player's results and its goals.</summary>
public sealed partial class LevelData
{
    private const float StartZoomMultiplierIf4x3 = 1.267f;
    private const string k_NUMBER_SIGN = "{#}";
    private const int LastCompleteSound = 5;

    private readonly List<string>? m_levelUnlockIDs;
    private readonly string m_locKey_levelBanner = "";
    private readonly string m_locKey_nameOnMapOverride = "";
    private readonly TemplateRef? _goalRewardTemplateRef;

    private LevelData(string levelID, EventTypeID eventType) => (LevelID, EventType) = (levelID, eventType);

    /// <summary>Reads a row of the level tables, and what the player has achieved there.</summary>
    public LevelData(ExcelRow row)
    {
        LevelID = row["Level ID"];
        MapVersion = row["Ver"];
        LevelChainNumber = row["Chain #"];
        LevelCompletion_TemplateName = row["Win Item"];
        LevelCompletion_TemplateAmount = row["Win Count"];
        MusicTrackIndex = row["Music"].HasValue ? row["Music"].Int32() : null;
        m_locKey_levelBanner = row["Key - Banner"];
        m_locKey_nameOnMapOverride = row["Key - Map Name Override"];
        IsAHomeArea = row["Is a Home Area"];
        IsChallenge = row["Challenge?"];
        IsSecret = row["Secret?"];
        Saves = !row["Don't Save?"];
        StartsVisible = row["Starts Visible"];
        LevelLootPrefix = row["Level Loot Prefix"];
        EnergyCost = row["Energy Cost"];
        TomeTipID = row["Tome Tip"];
        ShowArrowOnTomeTip = row["Show Arrow on Tome Tip"];
        LevelStartTipID = row["Level Start Tip"];
        m_levelUnlockIDs = Texts(row["LevelUnlocks"]);
        EventType = (EventTypeID)row["Event Type"].Int32();
        GrimlingTowerID = row["Grimling Tower ID"];
        LevelCompleteSoundIndex = row["Level Complete Sound Index"].Int32() is >= 1 and <= LastCompleteSound and var sound ? sound : 1;
        if (row["Goal Reward"].HasValue)
            _goalRewardTemplateRef = new TemplateRef(row["Goal Reward"]);
        ShopTags = Texts(row["Shop Tags"]);
        if (!IsAHomeArea)
            ReadTargets(row);
        if (IsChallenge)
            ReadChallenges(row);
        if (row["Challenge Secs Inc"].HasValue)
            ChallengeTimeLimitSecondsPurchase = row["Challenge Secs Inc"];
        if (row["Start X"].HasValue && row["Start Y"].HasValue && row["Zoom 16x9"].HasValue)
        {
            HasStartCameraVars = true;
            StartCameraVars = new Vector3(row["Start X"], row["Start Y"], row["Zoom 16x9"]);
            StartZoom4x3Override = row["Zoom 4x3"];
        }
        if (row["Enemy Scenario ID"].HasValue)
            EnemyScenario = EnemyScenarioDefinition.Scenarios[row["Enemy Scenario ID"]];
        if (row["Wind Loot"].HasValue)
            WindLootData = new WindLoot(row);
        ReadRewards(row);
        LoadSaveFileData();
        TryLoadHomeStats();
    }

    [Names(ContentKind.Level)]
    public string LevelID { get; }

    /// <summary>Goes up when the map changes; what was saved on an older one isn't resumed.</summary>
    public int MapVersion { get; } = -1;

    /// <summary>The number that players know the level by.</summary>
    public string LevelChainNumber { get; } = "";

    /// <summary>Making so many of this item wins the level.</summary>
    public string LevelCompletion_TemplateName { get; } = "";

    public int LevelCompletion_TemplateAmount { get; }

    /// <summary>Below 0 for no music. Levels without a track of their own take turns.</summary>
    public int? MusicTrackIndex { get; } = -1;

    public bool IsAHomeArea { get; }

    public bool IsChallenge { get; }

    public bool IsSecret { get; }

    public bool Saves { get; } = true;

    public bool StartsVisible { get; }

    public string LevelLootPrefix { get; } = "";

    public int EnergyCost { get; }

    public string TomeTipID { get; } = "";

    public bool ShowArrowOnTomeTip { get; }

    public string LevelStartTipID { get; } = "";

    public EventTypeID EventType { get; }

    public string GrimlingTowerID { get; } = "";

    public int LevelCompleteSoundIndex { get; } = 3;

    public List<string>? ShopTags { get; }

    /// <summary>Where the camera begins: x, y and zoom.</summary>
    public Vector3 StartCameraVars { get; }

    public float StartZoom4x3Override { get; }

    public bool HasStartCameraVars { get; }

    /// <summary>The camera's size at the start, for this screen; 0 when the row names none.</summary>
    public float StartZoom =>
        !GuiManager.Aspect4x3 ? StartCameraVars.Z
        : StartZoom4x3Override > 0 ? StartZoom4x3Override
        : StartCameraVars.Z * StartZoomMultiplierIf4x3;

    public EnemyScenarioDefinition? EnemyScenario { get; }

    public WindLoot? WindLootData { get; }

    /// <summary>Place on the level map, counted from 1; -1 for a level that isn't on it.</summary>
    public int LevelIndex { get; set; } = -1;

    public int LevelPageIndex { get; set; } = -1;

    public int LevelPageBtnIndex { get; set; } = -1;

    /// <summary>Levels that open when this one is won.</summary>
    public List<LevelData> Children { get; } = [];

    public List<LevelData> Parents { get; } = [];

    /// <summary>What analytics calls the level as it was entered.</summary>
    public string trackEventLevelID { get; set; } = "";

    public int levelIdxForTutor { get; set; }

    public bool IsEventLevel => EventType != EventTypeID.NONE;

    public bool IsEventLevel_Type1_ResourceCollection => EventType == EventTypeID.Type1_ResourceCollection;

    public bool IsEventLevel_Type2_ScorePuzzle => EventType == EventTypeID.Type2_ScorePuzzle;

    public bool IsALevel => !IsAHomeArea;

    public bool IsNormalLevel => !IsAHomeArea && !IsEventLevel && !IsChallengeActiveLevel;

    public bool IsChallengeActiveLevel => ChallengeActiveManager.IsActiveLevel(LevelID);

    public bool IsLevelStart1 => LevelID == "Level_1_1";

    public bool HasWinCondition => LevelCompletion_TemplateName.Length > 0;

    public bool HasEnemyScenario => EnemyScenario is not null;

    public bool HasTomeTip => TomeTipID.Length > 0;

    public string GoalRewardTemplate => _goalRewardTemplateRef?.Name ?? "";

    /// <summary>Won itself, next to a won one, or the challenge of an open level.</summary>
    public bool IsUnLock =>
        StartsVisible
        || EverCompleted
        || Parents.Exists(static parent => parent.EverCompleted)
        || IsChallenge && NormalTwin is { } twin && twin != this && twin.IsUnLock;

    public string LevelBanner => Text(m_locKey_levelBanner);

    public string NameOnMapOverride => Text(m_locKey_nameOnMapOverride);

    public string NameOnMap => NameOnMapOverride is { Length: > 0 } name ? name : LevelBanner;

    private LevelData? NormalTwin =>
        LevelDataManager.LevelIndexInfoDict.TryGetValue(LevelIndex, out var ids) ? LevelDataManager.LevelData[ids[0]] : null;

    /// <summary>A level without a row, for an event that the tables don't know.</summary>
    public static LevelData CreateLevelForDefaultEvent(string levelID) => new(levelID, EventTypeID.Type1_ResourceCollection);

    /// <summary>Links the levels to each other once all rows are read.</summary>
    public void PostLoadProcess()
    {
        foreach (string id in m_levelUnlockIDs ?? [])
        {
            if (LevelDataManager.LevelData[id] is { } child)
            {
                Children.Add(child);
                child.Parents.Add(this);
            }
            else
            {
                GuiManager.ErrorMessage($"Level Data for level {LevelID} specifies a Level Unlock that is not a valid ID: {id}");
            }
        }
    }

    public string DoLevelNameAndBannerSubstitutions(string targetString) =>
        LevelChainNumber.Length > 0 ? targetString.Replace(k_NUMBER_SIGN, LevelChainNumber, StringComparison.Ordinal) : targetString;

    public void PlayLevelCompleteSound() =>
        AudioManager.Play(
            LevelCompleteSoundIndex switch
            {
                1 => AudioManager.SFX_LevelComplete_1,
                2 => AudioManager.SFX_LevelComplete_2,
                3 => AudioManager.SFX_LevelComplete_3,
                4 => AudioManager.SFX_LevelComplete_4,
                _ => AudioManager.SFX_LevelComplete_5,
            }
        );

    private string Text(string term) => term.Length == 0 ? "" : DoLevelNameAndBannerSubstitutions(LocalizedText.Get(term));

    private static List<string>? Texts(ExcelCell cell) => cell.StringArray()?.ToList();

    private static MatchObjectDefinition? Item(ExcelCell cell) => cell.HasValue ? MatchObjectDefinition.GetDefinition(cell) : null;
}
