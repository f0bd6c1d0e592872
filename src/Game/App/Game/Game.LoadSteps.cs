/*
 * Brings tables and saves into memory through a list of steps that runs in array order.
 * Routine_LoadGameData calls InitializeNextScript frame by frame until done2 is set, and
 * scriptCount marks the step that is next. AwaitSaves holds the list until the saves are in, and
 * the steps after it can read them through QVSaveLoad. Later steps build on earlier ones, as the
 * saved object states do on the object definitions, so moving a step can break another.
 */
using System.Collections;

namespace Zuvivi.App;

// The steps that load all data, in dependency order.
public sealed partial class Game
{
    private LoadStep[]? loadSteps;
    /// <summary>
    /// Index of the next step. It grows only when a step reports 1 or more, and
    /// Routine_LoadGameData compares it before and after a call to tell progress from waiting.
    /// </summary>
    private int scriptCount;
    /// <summary>
    /// Becomes true one call after the last step has finished, and ends the loop in
    /// Routine_LoadGameData.
    /// </summary>
    private bool done2;
    /// <summary>
    /// Once the features have started, an unreadable table no longer stops the loading.
    /// </summary>
    private bool haveFeaturesStarted;

    /// <summary>
    /// A step with an empty name shows no debug text, and one with a null part reports no progress.
    /// </summary>
    private LoadStep[] LoadSteps() =>
        [
            new("Globals", LoadScriptID.Globals, static () =>
            {
                Globals.Init();
                UGameFileNames.Init();
            }),
            new("Tome Tips", LoadScriptID.TomeTips, TomeTip.LoadTips),
            new("Land Tileset", LoadScriptID.PrimeTilesets, static () => TilesetManager.Instance.GetTileset("Tileset/TilesetGround")),
            new("Currencies", LoadScriptID.Currencies, Currencies.Init),
            new("Loot Tables", LoadScriptID.LootTables, static () =>
            {
                LootTable.LoadLootTables();
                LootListDefinition.LoadPredefinedBundles();
            }),
            new("Match Recipes", LoadScriptID.MatchRecipes, MatchRecipe.LoadRecipes),
            // What items shoot must be known before the items are.
            new("Projectiles", LoadScriptID.ProjectileDefinitions, ProjectileDefinition.LoadProjectileDefinitions),
            new("Object Definitions", LoadScriptID.MatchObjectDefinitions, LoadItems),
            new("Zuvivi Definitions", LoadScriptID.MonsterDefinitions, MonsterDefinition.LoadMonsterDefs),
            new("Enemy Definitions", LoadScriptID.EnemyDefinitions, EnemyDefinition.LoadEnemyDefs),
            new("Enemy Scenarios", LoadScriptID.EnemyScenarioDefinitions, EnemyScenarioDefinition.LoadEnemyScenarioDefs),
            new("", null, AwaitSaves),
            new("Level Data", LoadScriptID.LevelData, LevelDataManager.LoadLevelData),
            new("Build Menu Data", LoadScriptID.BuildMenu_ItemDefinitions, BuildMenu_ItemDefinition.Init_LoadDefinitions),
            new("Shop Menu Data", LoadScriptID.ShopMenu_ItemDefinitions, ShopMenu_ItemDefinition.Init_LoadDefinitions),
            new("Goals", LoadScriptID.Goals, static () =>
            {
                GoalManager.Init();
                GoalManager.LoadGoals();
                RewardsDefination.LoadExcel();
            }),
            new("Shouts", LoadScriptID.Shouts, Shouts.LoadShouts),
            new("Egg Nest Chest Map", LoadScriptID.EggNestChestMap, EggNestChestMap.Load),
            new("Retention Chests", LoadScriptID.RetentionChests, DailyChestDefinition.LoadDailyChestDefinitions),
            new("Match Recipe Cleanup", LoadScriptID.MatchRecipeCleanup, MatchRecipe.CleanUp),
            new("Timed Shop Menu Data", LoadScriptID.TimedShopMenu_ItemDefinitions, TimedShopMenu_ItemDefinition.Init_LoadDefinitions),
            new("Billing", LoadScriptID.Billing, Billing.Initialize),
            new("Player Game Data", LoadScriptID.LoadPlayerData, LoadPlayer),
            new("Settings", LoadScriptID.LoadSettings, LoadSettings),
            new("Owned Monsters", LoadScriptID.LoadAllOwnedMonsters, static () => OwnedMonsterManager.Init(QVSaveLoad.LoadMonsters())),
            new("Tutorial", LoadScriptID.LoadTutorial, static () =>
            {
                // The tips came from the Tome Tips step; without a saved tutorial they stay as
                // they were loaded there.
                if (QVSaveLoad.LoadTutorial() is { } tutorial)
                    TomeTip.InitFromSaveData(tutorial);
            }),
            new("ObjectDefState", LoadScriptID.LoadObjectDefState, static () =>
            {
                if (QVSaveLoad.LoadObjectStates() is { } states)
                    SaveData_ObjectDefState.InitObjectDefStateFromSaveData(states);
            }),
            new("Metrics", LoadScriptID.LoadInnerMetrics, static () => InnerMetrics.Init(QVSaveLoad.LoadMetrics())),
            new("Audio Manager", LoadScriptID.LoadAudioManager, StartAudio),
            new("Discovery Task", LoadScriptID.DiscoveryTask, NDTaskMgr.LoadTask),
            new("Purchase History", LoadScriptID.LoadPurchaseHistory, static () =>
            {
                SaveData_UserActions.Initialize();
                QVSaveLoad.LoadPurchaseHistory();
            }),
            new("World Map", LoadScriptID.LoadWorldMap, static () =>
            {
                CountWaitingRewards();
                RewardItem.InitHomeRewardList();
            }),
            new("Breeds", LoadScriptID.LoadBreeds, static () =>
                GameData.breeds = ElvesBreedLoader.Load(ElvesBreedLoader.FILE_MAIN, ElvesBreedLoader.FILE_EVENT)
            ),
            new("more", LoadScriptID.OtherAll, () =>
            {
                progressLabel.SetText(LocalizedText.Get("Script/Lading"));
                LifeCycleMgr.Instance.OnStart();
                // Set within this step, so the table check at the start of the next call already
                // passes over a table that OnStart failed to read.
                haveFeaturesStarted = true;
            }),
            new("", null, QVSaveLoad.SaveEssentials),
        ];

    /// <summary>Runs the next step. An unfinished one runs again in the next frame.</summary>
    private IEnumerator InitializeNextScript()
    {
        loadSteps ??= LoadSteps();
        // Without a table, what it describes would be missing in the garden, and in its next save. One of a feature costs only that feature.
        if (!haveFeaturesStarted && ExcelTextDatabase.Unreadable is { } sheet)
            throw new InvalidDataException("A table of the game can't be read: " + sheet);
        // The end is noticed one call late: with 3 steps, the calls at 0, 1 and 2 run them, and a
        // fourth finds 3 == 3 and runs an empty step.
        done2 = scriptCount == loadSteps.Length;
        var step = done2 ? new LoadStep("ALL SCRIPTS INITIALIZED", null, static () => { }) : loadSteps[scriptCount];
        if (step.Name.Length > 0)
            GameLoader.Instance?.TryShowDebugLoadText(step.Name);
        // A step's routine runs to its end first; only then does Load tell how far the step is.
        if (step.Routine is { } routine)
            yield return routine();
        float loaded = step.Load();
        if (step.Part is { } part)
            LoadScript.IncLoadProgress(part, loaded);
        // A fraction below 1 leaves the index alone, so the same step runs again. With done2 set,
        // the index must stay at the array's length.
        if (!done2 && loaded >= 1)
            scriptCount++;
    }

    private static float LoadItems()
    {
        // Both start as finished, so a call that changes neither ends the step. The state decides:
        // AllDataLoaded gives 1 whatever the fraction says, and any other state passes the
        // fraction on.
        var state = DataLoadStateID.AllDataLoaded;
        float fraction = 1;
        MatchObjectDefinition.LoadMatchObjectDefs(ref state, ref fraction);
        return state == DataLoadStateID.AllDataLoaded ? 1 : fraction;
    }

    /// <summary>The tables above need no save; all that follows does.</summary>
    private float AwaitSaves()
    {
        CheckMigrate();
        // 0 keeps this step current, so the check, CheckMigrate included, repeats until the saves
        // are loaded without failure. RegisterLogin isn't repeated, as returning 1 moves the list
        // on.
        if (!_didFinishGameDataLoad || _didFailGameDataLoad)
            return 0;
        RegisterLogin();
        return 1;
    }

    private static IEnumerator LoadPlayer()
    {
        var record = QVSaveLoad.LoadPlayerData();
        var quests = new ExcelTextDatabase("DailyQuests");
        // Lazy loading is asked for only when the record holds quest data; a new player, or a
        // record without it, passes null and false.
        var manager = new DailyQuestManager(quests, record?.m_dailyQuestData, lazyLoading: record?.m_dailyQuestData is not null);
        yield return manager.LoadDataIEnumerator();
        // Published only after its data has loaded, so that other code doesn't meet a half-filled
        // manager.
        DailyQuestManager = manager;

        if (record is not null)
        {
            SaveData_PlayerData.InitGameWithLoadedPlayerData(record);
        }
        else
        {
            Currencies.SetNewGameData();
            // A new player has no custom save to load, which is what records the first login otherwise.
            PlayerRecorder.Instance.InitRecorder();
        }
        // The program ended in the middle of the reload that follows a restore.
        if (Player_NewData.ApplyRestoredSections())
        {
            UI_TutorManager.Instance.DisableAllTutor();
            GuidePlayManager.ReloadGameLoad();
            KXEventManager.LoadNetLeveEvent();
        }
        // New and returning players both pass here, after the record and any restored sections are
        // in place.
        CompetitionSeason.Instance.UpdateSeason();
        BattlePassActivity.Instance.InitGameAction();
        BattlePassActivity.Instance.Initialize();
    }

    private static void LoadSettings()
    {
        QVSaveLoad.LoadSettings()?.InitSettingsFromSaveData();
        LoadLocalSetting();
        // The test switch can only turn this on; a saved true stays true when the switch is off.
        player.isVizodEnabled |= TolmiraAppConfig.IN_VIZOD_TEST;
        Modal_Battery.SetApplicationFrameRate();
    }

    // The audio manager needs no template: it is created on first use and finds its sounds by name.
    private static void StartAudio()
    {
        // Without saved settings, the sound and music switches keep their present values.
        if (QVSaveLoad.LoadSettings() is not { } settings)
            return;
        AudioManager.IsSoundOn = settings.m_soundOn;
        MusicManager.IsMusicOn = settings.m_musicOn;
    }

    private static void CountWaitingRewards()
    {
        // Missing data or an empty list leaves the count as it is; it isn't set to 0.
        if (QVSaveLoad.LoadBringHomeData() is { m_drawnObjectsData.Count: > 0 and var count })
            Component_LevelLootWorldButton.CurrentLevelRewardCount = count;
    }
}
