using System.Collections;

namespace Zuvivi.App;

// Puts the whole game together again from what is saved, without a new start.
public sealed partial class Game
{
    private static readonly (Action Work, float Progress)[] reloadSteps =
    [
        (
            () =>
            {
                UIManager.Instance?.CloseAllUI(false);
                Monster.LoadingSleeperToHomeGuidMap.Clear();
                Monster.LoadingRelaxerToHomeGuidMap.Clear();
                TomeTip.ResetAllProgress();
            },
            0.28f
        ),
        (
            () =>
            {
                if (QVSaveLoad.LoadPlayerData() is { } record)
                {
                    SaveData_PlayerData.InitGameWithLoadedPlayerData(record);
                    Player_NewData.ApplyRestoredSections();
                    KXEventManager.TryReloadEvent();
                }
                else
                {
                    Currencies.SetNewGameData();
                }
            },
            0.30f
        ),
        (
            () =>
            {
                if (QVSaveLoad.LoadSettings() is { } settings)
                    settings.InitSettingsFromSaveData();
            },
            0.32f
        ),
        (() => OwnedMonsterManager.Init(QVSaveLoad.LoadMonsters()), 0.36f),
        (
            () =>
            {
                if (QVSaveLoad.LoadTutorial() is { } tutorial)
                    TomeTip.InitFromSaveData(tutorial);
            },
            0.40f
        ),
        (
            () =>
            {
                if (QVSaveLoad.LoadObjectStates() is { } states)
                    SaveData_ObjectDefState.InitObjectDefStateFromSaveData(states);
            },
            0.42f
        ),
        (
            () =>
            {
                InnerMetrics.Init(QVSaveLoad.LoadMetrics());
                QVSaveLoad.LoadPurchaseHistory();
                SaveData_UserActions.Initialize();
                RewardItem.InitHomeRewardList();
            },
            0.45f
        ),
        (
            () =>
                DailyQuestManager = new DailyQuestManager(
                    new ExcelTextDatabase("DailyQuests"),
                    QVSaveLoad.LoadPlayerData()?.m_dailyQuestData
                ),
            0.50f
        ),
        (
            () =>
            {
                LevelDataManager.ReloadFromSave();
                Level.ReloadFromSave();
                GoalManager.LoadGoals();
                GoalManager.InitActiveGoalsWithSaveFileData(Level.LevelHomeID);
            },
            0.60f
        ),
        (
            () =>
            {
                BattlePassActivity.Instance.ReLoadGameFromSave();
                UIPanel_ChooseLevel.isFirstOpenOrJustLoadDataFromCloud = true;
            },
            0.65f
        ),
        (
            () =>
            {
                UI_TutorManager.Instance.StopCurrentTutor();
                UI_TutorManager.Instance.DisableAllTutor();
                GuidePlayManager.ReloadGameLoad();
                CommonUISystem.Instance?.ResetGoal();
            },
            0.70f
        ),
        (
            () =>
            {
                LoginRewardSystem.Instance.isInitData = false;
                LoginRewardSystem.Instance.LoadData();
                ADShopSystem.Instance.isInitData = false;
                ADShopSystem.Instance.RefreshData(true);
                EventAdShopMgr.Instance.isInitData = false;
                UI_ChestRoom_Item_AD.isInitData = false;
                RisingOnTheChartsManager.Instance.Forget();
            },
            0.75f
        ),
        (() => { }, 0.80f),
        (() => { }, 0.90f),
        (LevelDataManager.HandleFirestoreLevelStatListLostData, 0.90f),
        (
            () =>
            {
                Increament_Data.Instance.Sync();
                RestoreUtils.ReloadReplaceSecurityID();
                Player_BaseInfo.Instance.RequestOverride(RestoreShowID.Reload);
                LifeCycleMgr.Instance.ExecWhenGameReload();
            },
            0.90f
        ),
    ];

    /// <summary>Starts the game over from its saves, as after a restore.</summary>
    public static void ReloadFromSave() => Instance?.StartRoutine(Routine_ReLoadGame());

    private static IEnumerator Routine_ReLoadGame()
    {
        QVSaveLoad.SetHold(SavingHold.Reloading, true);
        yield return WaitForSceneChange();
        SetScreenTransitionProgress(0.25f);
        for (int step = 0; step < reloadSteps.Length; step++)
        {
            try
            {
                reloadSteps[step].Work();
            }
            catch (Exception e)
            {
                MyDebug.LogErrorSp(e, $"TryReloadFrameAction error!:{step + 1}");
            }
            SetScreenTransitionProgress(reloadSteps[step].Progress);
            yield return null;
        }
        yield return WaitForSceneChange();
        // The map of a level that was won in the garden of before.
        UIManager.returnHomeCallBack = null;
        LoadLevelScene();
    }

    // A change that is under way would refuse the one that ends the reload, and nothing could be saved again. If it leads home,
    // it ends the reload before the restored data is in memory.
    private static IEnumerator WaitForSceneChange()
    {
        while (!CanLoadLevel)
            yield return null;
        QVSaveLoad.SetHold(SavingHold.Reloading, true);
    }
}
