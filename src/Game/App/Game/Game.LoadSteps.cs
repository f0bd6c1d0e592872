using System.Collections;

namespace Zuvivi.App;

// The numbered steps that load all data, in dependency order.
public sealed partial class Game
{
    // The step that starts the features. A table of theirs that can't be read costs only that feature.
    private const int FeaturesStep = 38;

    private int scriptCount = 1;
    private bool done2;

    /// <summary>Runs the next step. An unfinished one runs again in the next frame.</summary>
    private IEnumerator InitializeNextScript()
    {
        // Without a table, what it describes would be missing in the garden, and in its next save.
        if (scriptCount <= FeaturesStep && ExcelTextDatabase.Unreadable is { } sheet)
            throw new InvalidDataException("A table of the game can't be read: " + sheet);
        var state = DataLoadStateID.AllDataLoaded;
        float fraction = 1;
        done2 = false;
        switch (scriptCount)
        {
            case 1:
                Show("Globals");
                Globals.Init();
                UGameFileNames.Init();
                Report(LoadScriptID.Globals);
                break;
            case 2:
                Show("Tome Tips");
                TomeTip.LoadTips(ref state, ref fraction);
                Report(LoadScriptID.TomeTips);
                break;
            case 3:
                Show("Land Tileset");
                TilesetManager.Instance.GetTileset("Tileset/TilesetGround");
                Report(LoadScriptID.PrimeTilesets);
                break;
            case 4:
                Show("Currencies");
                Currencies.Init();
                Report(LoadScriptID.Currencies);
                break;
            case 5:
                Show("Loot Tables");
                LootTable.LoadLootTables();
                LootListDefinition.LoadPredefinedBundles();
                Report(LoadScriptID.LootTables);
                break;
            case 6:
                Show("Match Recipes");
                MatchRecipe.LoadRecipes();
                Report(LoadScriptID.MatchRecipes);
                break;
            case 7:
                Show("Object Definitions");
                // What items shoot must be known before the items are.
                ProjectileDefinition.LoadProjectileDefinitions();
                MatchObjectDefinition.LoadMatchObjectDefs(ref state, ref fraction);
                Report(LoadScriptID.MatchObjectDefinitions);
                break;
            case 8:
                Show("Projectiles");
                Report(LoadScriptID.ProjectileDefinitions);
                break;
            case 9:
                Show("Zuvivi Definitions");
                MonsterDefinition.LoadMonsterDefs();
                Report(LoadScriptID.MonsterDefinitions);
                break;
            case 10:
                Show("Enemy Definitions");
                EnemyDefinition.LoadEnemyDefs();
                Report(LoadScriptID.EnemyDefinitions);
                break;
            case 11:
                Show("Enemy Scenarios");
                EnemyScenarioDefinition.LoadEnemyScenarioDefs();
                Report(LoadScriptID.EnemyScenarioDefinitions);
                break;
            case 12:
                CheckMigrate();
                if (!_didFinishGameDataLoad || _didFailGameDataLoad)
                    state = DataLoadStateID.MoreDataToLoad;
                else
                    RegisterLogin();
                break;
            case 13:
                Show("Level Data");
                LevelDataManager.LoadLevelData();
                Report(LoadScriptID.LevelData);
                break;
            case 14:
                Show("Build Menu Data");
                BuildMenu_ItemDefinition.Init_LoadDefinitions();
                Report(LoadScriptID.BuildMenu_ItemDefinitions);
                break;
            case 15:
                Show("Shop Menu Data");
                ShopMenu_ItemDefinition.Init_LoadDefinitions();
                Report(LoadScriptID.ShopMenu_ItemDefinitions);
                break;
            case 16:
                Show("Goals");
                GoalManager.Init();
                GoalManager.LoadGoals();
                RewardsDefination.LoadExcel();
                Report(LoadScriptID.Goals);
                break;
            case 17:
                Show("Shouts");
                Shouts.LoadShouts();
                Report(LoadScriptID.Shouts);
                break;
            case 18:
                Show("Egg Nest Chest Map");
                EggNestChestMap.Load();
                Report(LoadScriptID.EggNestChestMap);
                break;
            case 19:
                Show("Retention Chests");
                DailyChestDefinition.LoadDailyChestDefinitions();
                Report(LoadScriptID.RetentionChests);
                break;
            case 20:
                Show("Match Recipe Cleanup");
                MatchRecipe.CleanUp();
                Report(LoadScriptID.MatchRecipeCleanup);
                break;
            case 21:
                Show("Timed Shop Menu Data");
                TimedShopMenu_ItemDefinition.Init_LoadDefinitions();
                Report(LoadScriptID.TimedShopMenu_ItemDefinitions);
                break;
            case 22:
                Show("Sleeping Time Data");
                Report(LoadScriptID.SleepingTimeData);
                break;
            case 23 or 24 or 36:
                Show("Empty");
                break;
            case 25:
                Show("Billing");
                Billing.Initialize();
                Report(LoadScriptID.Billing);
                break;
            case 26:
                Show("Player Game Data");
                yield return LoadPlayer();
                Report(LoadScriptID.LoadPlayerData);
                break;
            case 27:
                Show("Settings");
                LoadSettings();
                Report(LoadScriptID.LoadSettings);
                break;
            case 28:
                Show("Owned Monsters");
                OwnedMonsterManager.Init(QVSaveLoad.LoadMonsters());
                Report(LoadScriptID.LoadAllOwnedMonsters);
                break;
            case 29:
                Show("Tutorial");
                if (QVSaveLoad.LoadTutorial() is { } tutorial)
                    TomeTip.InitFromSaveData(tutorial);
                Report(LoadScriptID.LoadTutorial);
                break;
            case 30:
                Show("ObjectDefState");
                if (QVSaveLoad.LoadObjectStates() is { } states)
                    SaveData_ObjectDefState.InitObjectDefStateFromSaveData(states);
                Report(LoadScriptID.LoadObjectDefState);
                break;
            case 31:
                Show("Metrics");
                InnerMetrics.Init(QVSaveLoad.LoadMetrics());
                Report(LoadScriptID.LoadInnerMetrics);
                break;
            case 32:
                Show("Audio Manager");
                StartAudio();
                Report(LoadScriptID.LoadAudioManager);
                break;
            case 33:
                Show("Discovery Task");
                NDTaskMgr.LoadTask();
                Report(LoadScriptID.DiscoveryTask);
                break;
            case 34:
                Show("Purchase History");
                SaveData_UserActions.Initialize();
                QVSaveLoad.LoadPurchaseHistory();
                Report(LoadScriptID.LoadPurchaseHistory);
                break;
            case 35:
                Show("World Map");
                CountWaitingRewards();
                RewardItem.InitHomeRewardList();
                Report(LoadScriptID.LoadWorldMap);
                break;
            case 37:
                Show("Breeds");
                GameData.breeds = ElvesBreedLoader.Load(ElvesBreedLoader.FILE_MAIN, ElvesBreedLoader.FILE_EVENT);
                progressLabel.SetText(LocalizedText.Get("Script/Lading"));
                Report(LoadScriptID.LoadBreeds);
                break;
            case FeaturesStep:
                Show("more");
                progressLabel.SetText(LocalizedText.Get("Script/Lading"));
                LifeCycleMgr.Instance.OnStart();
                Report(LoadScriptID.OtherAll);
                break;
            case 39:
                QVSaveLoad.SaveEssentials();
                break;
            default:
                Show("ALL SCRIPTS INITIALIZED");
                done2 = true;
                yield break;
        }
        if (state == DataLoadStateID.AllDataLoaded)
            scriptCount++;

        static void Show(string name) => GameLoader.Instance?.TryShowDebugLoadText(name);

        void Report(LoadScriptID script) => LoadScript.IncLoadProgress(script, fraction);
    }

    private static IEnumerator LoadPlayer()
    {
        var record = QVSaveLoad.LoadPlayerData();
        var quests = new ExcelTextDatabase("DailyQuests");
        var manager = new DailyQuestManager(quests, record?.m_dailyQuestData, lazyLoading: record?.m_dailyQuestData is not null);
        yield return manager.LoadDataIEnumerator();
        DailyQuestManager = manager;

        if (record is not null)
        {
            SaveData_PlayerData.InitGameWithLoadedPlayerData(record, 1);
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
        CompetitionSeason.Instance.UpdateSeason();
        BattlePassActivity.Instance.InitGameAction();
        BattlePassActivity.Instance.Initialize();
    }

    private static void LoadSettings()
    {
        QVSaveLoad.LoadSettings()?.InitSettingsFromSaveData();
        LoadLocalSetting();
        player.isVizodEnabled |= TolmiraAppConfig.IN_VIZOD_TEST;
        Modal_Battery.SetApplicationFrameRate();
    }

    // The audio manager needs no template: it is created on first use and finds its sounds by name.
    private static void StartAudio()
    {
        if (QVSaveLoad.LoadSettings() is not { } settings)
            return;
        AudioManager.IsSoundOn = settings.m_soundOn;
        MusicManager.IsMusicOn = settings.m_musicOn;
    }

    private static void CountWaitingRewards()
    {
        if (QVSaveLoad.LoadBringHomeData() is { m_drawnObjectsData.Count: > 0 and var count })
            Component_LevelLootWorldButton.CurrentLevelRewardCount = count;
    }
}
