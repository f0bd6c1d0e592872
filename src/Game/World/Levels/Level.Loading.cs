namespace Zuvivi.Worlds;

// Loads a level from its map and its save.
public sealed partial class Level
{
    private const string MapFolder = "Levels/";
    private const string ChallengeEnding = "_Challenge";
    private const string EventPrefix = "Level_Event";
    private const int OldHomeHeight = 28;

    private Level(string path, string levelName)
    {
        ID = levelName;
        m_filePath = path;
        Data = LevelDataManager.LevelData[levelName] ?? MakeRowForEvent(levelName);
    }

    public bool HasSaveFile => LevelSaveFileExists(ID);

    /// <summary>Opens a level. Null when it can't be built, and then nothing of its save is touched.</summary>
    public static Level? Load([Names(ContentKind.Level)] string levelName)
    {
        Game.DeleteCurrentLevel = false;
        LifeCycleMgr.isLoadDataOver = false;
        var level = new Level(GetLevelDataPath(levelName), levelName);
        try
        {
            level.Build();
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, $"[Level error] levelName:{levelName}");
            ServerManager.TakeOffCanSendServerMessage();
            SaveData_Level.DisposeLoadedData();
            Game.CurrentLevel = null;
            return null;
        }
        try
        {
            LevelUtils.StartLevel(level);
        }
        catch (Exception e)
        {
            GuiManager.ErrorMessage(e, $"Level.Load({levelName}) failed: {e.Message}");
        }
        return level;
    }

    /// <summary>A challenge is played on the map of its level.</summary>
    public static string GetLevelDataPath(string levelName) =>
        MapFolder
        + (
            levelName.EndsWith(ChallengeEnding, StringComparison.Ordinal)
                ? levelName[..levelName.IndexOf(ChallengeEnding, StringComparison.Ordinal)]
                : levelName
        );

    public static bool LevelSaveFileExists(string levelID) => QVSaveLoad.HasGameData(levelID);

    public static SaveData_Level? LoadSaveFileWithID(string id) => QVSaveLoad.LoadLevelData(id);

    public static void DeleteSaveFileAndBackup(string levelID) => QVSaveLoad.ClearLevelData(levelID);

    /// <summary>The version of the map that a level was saved on; -1 without a save.</summary>
    public static int GetSaveFileMapVersion_IfSaveExists(string levelID) => QVSaveLoad.LoadLevelVersion(levelID)?.version ?? -1;

    public static int GetMostCurrentMapVersionNumber(string levelID) => LevelDataManager.LevelData[levelID]?.MapVersion ?? -1;

    public static bool IsSaveFileMapVersionCurrent(string levelID) =>
        GetSaveFileMapVersion_IfSaveExists(levelID) == GetMostCurrentMapVersionNumber(levelID);

    /// <summary>The next time the home map is read anew.</summary>
    public static void ReloadFromSave() => My.mapDataHome = null;

    public static void TakeHomeRewardItemList()
    {
        if (Game.InAHomeArea)
            RewardItem.TakeHomeRewardItemDrop();
    }

    // An event that the tables don't know yet can be played all the same.
    private static LevelData? MakeRowForEvent(string levelName)
    {
        if (!levelName.StartsWith(EventPrefix, StringComparison.Ordinal))
            return null;
        var row = LevelData.CreateLevelForDefaultEvent(levelName);
        LevelDataManager.LevelData[levelName] = row;
        MyDebug.LogErrorSp($"[ERROR!]load Level data is null,name:{levelName}");
        return row;
    }

    private void Build()
    {
        Game.CurrentLevel = this;
        if (Data is null)
            throw new InvalidOperationException($"There is no level \"{ID}\".");
        if (Board.Instance is not { } board)
            throw new InvalidOperationException("The scene has no board.");
        LoadSaveFileIfExists();
        var map = LoadMap();
        InLevel_UIEventHandler.SetParticleInfo(map.m_widthInCells);
        CheckVerifyMemoryIfExists(map);
        if (IsHomeLevel() && SaveData_Level.CurrentLoadedData is { } saved && MigrateCampForPremiumLand(saved, map))
            Session.Log.Info("Migrated old camp data for premium land");
        if (Data.IsAHomeArea)
        {
            HomeMap.Size = new QVIndex(map.m_widthInCells, map.m_heightInCells);
            SaveData_Level.CurrentLoadedData?.CheckToOffsetSaveDataWhenMapChange();
        }
        board.LoadNewBoard(this, map);
        bool wasSaved = SaveData_Level.CurrentLoadedData is not null;
        InitWithSaveData();
        if (!wasSaved && (Data.IsEventLevel || Data.IsAHomeArea && !Milestone.Goals.IsReached()))
            Data.TryUpdateActiveGoalSetIfChainsExist();
        GoalManager.SetLevelGoalsTextAndState(Data.ActiveStarGoals, false);
        SaveData_Level.DisposeLoadedData();
        BringHomeItems_CheckForAndDrop();
        TakeHomeRewardItemList();
        AudioBundle.ResetSequentialPlayIndicesForAllBundles();
        LoadComplete = true;
        if (!Data.IsAHomeArea)
            return;
        UnlockedAnyCamps = true;
        board.SetTransparencyFogGroup();
    }

    private void LoadSaveFileIfExists()
    {
        var record = LoadSaveFileWithID(ID);
        if (record is not null && Data is { IsAHomeArea: false, IsDeleteCurrentLevel: true } && Data.LevelID == ID)
        {
            Session.Log.Info("-- [!!]StartDelteCurrentLevel");
            Game.DeleteCurrentLevelOnEnterLevelExist();
            record = null;
        }
        SaveData_Level.CurrentLoadedData = record;
        Data!.IsDeleteCurrentLevel = false;
    }

    private MapData LoadMap()
    {
        bool isHomeMap = m_filePath == MapFolder + LevelHomeID;
        InLevel_UIEventHandler.SetBgInfo(isHomeMap);
        if (isHomeMap && My.mapDataHome is { } known)
            return known;
        string path = isHomeMap ? m_filePath : KXEventManager.GetNewMapPath(m_filePath, ID);
        var map = new MapData(new LoadedXmlData(path, isEncry: false).Data, name: path);
        if (map.m_widthInCells == 0 || map.m_heightInCells == 0)
            throw new InvalidOperationException($"The map \"{path}\" is empty.");
        if (isHomeMap)
            My.mapDataHome = map;
        return map;
    }

    // An ordinary level saved on a map of another size is restarted.
    private void CheckVerifyMemoryIfExists(MapData map)
    {
        if (
            Data is { IsAHomeArea: true } or { IsEventLevel: true }
            || SavedFog is not { Length: > 0 } fog
            || fog[0] is not { Length: > 0 }
            || fog.Length == map.m_widthInCells && fog[0].Length == map.m_heightInCells
        )
            return;
        QVSaveLoad.ClearLevelData(ID);
        SaveData_Level.DisposeLoadedData();
    }

    private static FogGroupID[][]? SavedFog => SaveData_Level.CurrentLoadedData?.m_boardData?.m_fogMapData?.m_fogGroupIDMap;

    internal static bool IsFromBeforePremiumLand(SaveData_Level record) =>
        record.m_boardData?.m_fogMapData?.m_fogGroupIDMap is [{ Length: OldHomeHeight }, ..];

    /// <summary>Camps from before premium land get new rows below, and all they hold moves up. True when this was one.</summary>
    internal static bool MigrateCampForPremiumLand(SaveData_Level record, MapData map)
    {
        int offset = map.m_heightInCells - OldHomeHeight;
        if (!IsFromBeforePremiumLand(record) || offset <= 0)
            return false;
        var fog = record.m_boardData!.m_fogMapData!.m_fogGroupIDMap!;
        for (int x = 0; x < fog.Length; x++)
        {
            var column = new FogGroupID[OldHomeHeight + offset];
            for (int y = 0; y < offset; y++)
                column[y] = x < map.m_widthInCells ? map.Fog[x][y]?.FogGroup ?? FogGroupID.NONE : FogGroupID.NONE;
            fog[x].CopyTo(column, offset);
            fog[x] = column;
        }
        foreach (var cell in record.m_boardData.m_cellsData ?? [])
            cell.m_yIndex += offset;
        var move = new Vector3(Board.MapGridToWorld(0, offset), 0);
        foreach (var item in record.m_drawnObjectsData ?? [])
            item.m_position += move;
        return true;
    }

    private void InitWithSaveData()
    {
        bool isTwinSubLevel = TwinEventManager.Instance.IsSubLevelID(ID);
        if (isTwinSubLevel)
            TwinEventManager.Instance.ResetSubLevelGoals(this);
        if (SaveData_Level.CurrentLoadedData is not { } record)
            return;
        // First what decides whether the level is over: a fault further down must not reopen it.
        (RewardsSavedToFile, LevelComplete) = (record.m_rewardsSavedToFile, record.m_levelComplete);
        (Points, Points_Generation, LeafPoints) = (record.m_currentPoints, record.m_points_Generation, record.curLeafPoints);
        try
        {
            ChallengeLevelController.Instance?.SetSavedData(record.m_timeRemaining, record.m_numTimePurchases);
            if (record.m_cameraData is { } camera && CameraManager.Instance is { } view)
            {
                view.InitFromSaveData(camera);
                if (IsHomeLevel())
                    Board.Instance!.BringIntoView(view);
            }
            if (!isTwinSubLevel)
            {
                foreach (var goal in record.m_goals ?? [])
                    TryInitLevelGoal(goal);
                Data!.TryUpdateActiveGoalSetIfChainsExist();
            }
            if (record.m_playTimeData is { } time)
                m_playerTime = new Timer(time);
            if (record is { m_enemyDirector_exists: true, m_enemyDirector: { } enemies })
                EnemyDirector.Instance?.InitFromSaveData(enemies);
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, $"Part of what was saved of level {ID} can't be restored.");
        }
    }

    private void BringHomeItems_CheckForAndDrop()
    {
        if (Data is { IsAHomeArea: true })
        {
            Component_LevelLootWorldButton.ClearLevelLootCount();
            if (QVSaveLoad.LoadBringHomeData() is not { } home)
                return;
            CameraManager.isFirstComeToHomeHaveAward = true;
            Drop(home.m_drawnObjectsData, home.BringLevelID);
            if (!RewardCollectionManager.Instance.HasLevelRewards)
                QVSaveLoad.ClearWithLevel(QVSaveLoad.BRING_HOME);
        }
        else if (Data is { IsEventLevel: true })
        {
            Component_LevelLootWorldButton.ClearLevelLootCount();
            if (QVSaveLoad.LoadBringEventLevelData() is { m_drawnObjectsData: { } brought })
            {
                Drop(brought, "");
                QVSaveLoad.ItemsWereBroughtIntoEvent(this, brought.Count);
            }
        }
    }

    private static void Drop(List<SaveData_DrawnObject>? items, string fromLevel)
    {
        if (items is not { Count: > 0 })
            return;
        QVAnalyticsHelper.SendRewardClaimEvent(string.Join(',', items.Select(item => item.m_templateName)), "appear");
        string label =
            fromLevel.Length == 0 ? ""
            : fromLevel.StartsWith(EventPrefix, StringComparison.OrdinalIgnoreCase) ? "Script/Event_OrbRewardsLabel"
            : "Script/Level_OrbRewardsLabel";
        GameRewardHelper.DropBrought(items, label, Level_Home_Spring_Position);
    }
}
