/*
 * Finishes a change of level once the switch scene is left. Update_FinishLevelLoad builds the
 * level named by m_nextLevelID, then EnterLevel and, for a home, EnterHome set up what depends on
 * it. ChangeLevel has suspended the goals before, and each outcome of the build lets them run
 * again. A level that can't be built goes to LeaveBrokenLevel, an error after entry to
 * PlayAllTheSame. Entering a home also releases the hold on saving.
 */
using System.Collections;

namespace Zuvivi.App;

// Builds the level once its scene has come, and starts play.
public sealed partial class Game
{
    private const string FirstLevel = "Level_1_1";
    private const string QuestShip = "Zevi_Ship";

    /// <summary>
    /// Set when a home couldn't be built, cleared by EnterHome. While it is set, LeaveBrokenLevel
    /// treats another home failure as fatal.
    /// </summary>
    private bool didHomeFail;
    private bool didRegisterDocuments;

    private void Update_FinishLevelLoad()
    {
        if (m_currentScene == SceneID.SCENE_SWITCH)
            return;
        try
        {
            CommonUISystem.Instance?.ShowMainPanel();
            SceneChangeCleanup();
            var level = Level.Load(m_nextLevelID);
            if (level is null)
            {
                // Goals must be freed before leaving: LeaveBrokenLevel can start a new change that
                // suspends them again, and freeing them afterwards would undo that.
                SuspendGoals(false);
                LeaveBrokenLevel();
                return;
            }
            EnterLevel(level);
            GoalManager.HomeLoaded_RefreshHaveObjectGoals();
            LevelManager.Instance?.RefreshUnlockLevelData();
            InLevel_UIEventHandler.Instance?.CurrentLevelReady();
            level.LoadComplete_StartPlaying();
            SuspendGoals(false);
            if (InAHomeArea)
                EnterHome(level);
            else
                NorvikSdk.TrackScreen("level", "main");
            if (InAnEventArea)
                DiscoveryManager.LoadEventDiscovery(level.ID);
            Monster.LevelLoadComplete();
            LifeCycleMgr.Instance.OnUpdate_FinishLevelLoad();
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "[Update_FinishLevelLoad] error!");
            SuspendGoals(false);
            // EnterLevel sets InLevel, so LoadingLevel here means that the level never got that
            // far and must be left. A later error finds a level that can be played on.
            if (GameState == GameStateID.LoadingLevel)
                LeaveBrokenLevel();
            else
                PlayAllTheSame();
        }
    }

    private void EnterLevel(Level level)
    {
        if (InAwayLevel && LevelManager.Instance is { } levels && level.Data is { } data)
        {
            levels.SetLastEnterLevelIndex(data.LevelIndex);
            levels.lastEnterLevelInfo.lastEnterLevelID = level.ID;
            levels.lastEnterLevelInfo.lastEnterLevelIndex = data.LevelIndex;
            levels.lastEnterLevelInfo.lastEnterPageItem = null;
            levels.lastEnterLevelInfo.oldStarCount = levels.lastEnterLevelInfo.newStarCount = data.DisplayStars;
        }
        m_mostRecentLevelID = m_nextLevelID;
        GameState = GameStateID.InLevel;
        InputManager.allowDrag = true;
        // A wide level begins with all of its land in view.
        float farthest = Math.Max(InAnEventArea_Type2_ScorePuzzle ? 4.72f : 8, level.Data?.StartZoom ?? 0);
        // The far limit is at least 8, or 4.72 in a score puzzle: a StartZoom of 10 gives 10, one
        // of 6 gives 8, and a level without data counts as 0.
        CameraManager.Instance?.SetUpForLevel(3.02f, farthest, ScrollLockActive);
    }

    private void EnterHome(Level level)
    {
        didHomeFail = false;
        m_mostRecentHomeID = level.ID;
        GoalManager.HomeLoaded_RefreshHaveObjectGoals();
        Menu_ItemsDiscovered.DiscoverOwnedItems();
        QVAlarmClockManager.OnEnterHome();
        bool isFirstLevelWon = LevelDataManager.LevelData[FirstLevel] is { EverCompleted: true };
        // Daily quests wait until the first level is won. The argument is true when the lookup
        // gives null or a count of 0.
        if (isFirstLevelWon)
            DailyQuestManager?.OnEnterCamp(DrawnObject.GetDefObject(QuestShip) is not { Count: > 0 });
        QVDailyChestsManager.OnEnterCamp(isFirstLevelWon);
        CommonUISystem.Instance?.TryRefreshIconTimeShop();
        UberShopSystem.Prewarm();
        if (QVServices.GetFriendService.HasCampProfileBeenSet())
            QVServices.GetFriendService.GetMyUserModel();
        UserDayAction.OnEnterCamp();
        QVAnalyticsHelper.OnEnterCampSetUserPropertys();
        OnGameEnterCamp();
        NorvikSdk.TrackScreen("home", "main");
        LevelDataManager.ReTallyNumStarsEarned();
    }

    /// <summary>
    /// A level that can't be built leads home. Its save stays unchanged: missing content may come back, and the save layer sets an
    /// unreadable save aside. When home itself fails twice, the failure is fatal.
    /// </summary>
    private void LeaveBrokenLevel()
    {
        string levelID = m_nextLevelID;
        // An id without level data counts as a home, so its failure also uses up the one retry. An
        // away level leaves the flag alone: away fails, home fails and is tried again, home fails
        // again, and that is fatal.
        bool isHome = LevelDataManager.LevelData[levelID] is null or { IsAHomeArea: true };
        // LoadLevelScene saves on its way, as PreSceneChange asks for a save when there is no
        // current level. The broken one must be gone by then.
        CurrentLevel = null;
        QVAnalyticsHelper.SendLoadFailedEvent(levelID);
        GuiManager.ErrorMessage($"Error when loading level: {levelID}. Returning to world map.");
        if (isHome && didHomeFail)
        {
            IsChangingScenes = false;
            GameState = GameStateID.Error;
            HideScreenTransition();
            ShowFatalFailurePopup();
            return;
        }
        didHomeFail |= isHome;
        LoadLevelScene();
    }

    // The land stands, but something around it failed. Without this the player would look at a level that never begins, or
    // play one that is never saved.
    private static void PlayAllTheSame()
    {
        // NONE means that the level hasn't started, so one that already plays isn't started twice.
        if (CurrentLevel is { State: LevelStateID.NONE } level)
            level.LoadComplete_StartPlaying();
        if (InAHomeArea)
        {
            // The error may have struck before EnterHome did these two things, and the hold on
            // saving would then remain.
            m_mostRecentHomeID = CurrentLevelID;
            QVSaveLoad.SetHold(SavingHold.Reloading, false);
        }
        HideScreenTransition();
    }

    private static void Update_FinishLoadingFriendCamp()
    {
        if (m_currentScene == SceneID.SCENE_SWITCH)
            return;
        GameState = GameStateID.InFriendCamp;
        SceneChangeCleanup();
    }

    private void OnGameEnterCamp()
    {
        if (!didRegisterDocuments)
            ServerMessage.InitFireStoreRegisted();
        didRegisterDocuments = true;
        // The counter is read before it grows: the first entry sees 0 and runs this block, the
        // next sees 1 and passes it.
        if (m_numOfTimesPlayerEnteredCamp++ == 0)
        {
            QVAnalyticsHelper.login_completed();
            PremiumLandManager.AnalyticsPremiumLandState();
            QVAnalyticsHelper.save_user_attribute();
            StartRoutine(Billing_query());
            if (DataFolder.Refused is { } folder)
                QVFileHandler.TellDataError("Dialogs/NothingKeptDesc", detail: folder);
        }
        QVSaveLoad.SetHold(SavingHold.Reloading, false);
    }

    /// <summary>
    /// Runs beside play: the store is told after 1 second, and the card follows 4 seconds later.
    /// </summary>
    private static IEnumerator Billing_query()
    {
        yield return Wait.Seconds(1);
        DeliveredOrders.TellStore();
        NorvikSdk.HasPaid(-1);
        yield return Wait.Seconds(4);
        BattlePassActivity.Instance.ToGiveBattlepassCard();
    }
}
