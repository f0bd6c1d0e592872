using System.Collections;

namespace Zuvivi.App;

// Entering and leaving levels.
public sealed partial class Game
{
    private bool areGoalsSuspended;

    /// <summary>No scene change is under way, so that a level can be entered.</summary>
    public static bool CanLoadLevel => !IsChangingScenes && !isLoadingLevel;

    /// <summary>Nothing can be saved, so no level may be entered.</summary>
    public static bool IsStoreDisconnected => QVSyncManager.IsEnabled && QVSyncManager.Instance is { IsConnected: false };

    public static bool IsCampUnlocked() => m_mostRecentHomeID.Length > 0;

    /// <summary>In a level of the challenge activity.</summary>
    public static bool IsActiveLevel() => CurrentLevel is { } level && ChallengeActiveManager.IsActiveLevel(level.ID);

    /// <summary>Goes to the home that the player was in last.</summary>
    public static void LoadLevelScene()
    {
        if (m_mostRecentHomeID.Length == 0)
            m_mostRecentHomeID = Level.LevelHomeID;
        LoadLevelScene(m_mostRecentHomeID);
    }

    public static void LoadLevelScene(string levelID) => Instance?.ChangeLevel(levelID, "", PreSceneChange);

    /// <summary>Enters the camp anew if the player is there and its season isn't that of the date, which was just confirmed.</summary>
    public static void FollowSeason()
    {
        if (MapElementsManager.Instance.FollowSeason() && InAHomeArea)
            Instance?.ChangeLevel(CurrentLevelID, "", static _ => PreSceneChange(saveState: true));
    }

    /// <summary>Ends the level and goes home.</summary>
    public static void Request_LoadHomeLevelMap()
    {
        EndLevel();
        LoadLevelScene();
    }

    /// <summary>Reports that the player leaves the level or the camp.</summary>
    public static void EndLevel()
    {
        if (CurrentLevel is not { } level)
            return;
        if (InAHomeArea)
        {
            if (QVServices.GetFriendService.HasCampProfileBeenSet())
                QVServices.GetFriendService.GetMyUserModel();
            LevelUtils.EndLevel(level, EnumLevelEndStatus.CAMP);
        }
        else if (level.State == LevelStateID.Playing)
        {
            LevelUtils.EndLevel(level, EnumLevelEndStatus.LEAVE);
        }
    }

    /// <summary>Shows a friend's camp.</summary>
    public static void LoadFriendCamp(QVUserModel user, QVFriendCamp campData)
    {
        // A visit's reply can arrive at any time, and two scene changes at once would both fail.
        if (Instance is not { } game || !CanLoadLevel)
            return;
        EndLevel();
        ShowScreenTransition(LocalizedText.Load_EnteringCamp);
        PreSceneChange(true);
        GameState = GameStateID.LoadingFriendCamp;
        isLoadingLevel = true;
        SetScene(SceneID.SCENE_SWITCH);
        SceneExitCleanup();
        game.StartRoutine(Enter());

        IEnumerator Enter()
        {
            if (UIManager.HasUI && UIManager.Instance is { } ui)
                yield return Wait.UnscaledSeconds(ui.CloseAllUI(false) + 0.3f);
            yield return LoadScene(SceneID.Scene_Camp.ToString());
            isLoadingLevel = false;
            // Its board is gone: nothing may be dropped on it, saved or uploaded from it.
            CurrentLevel = null;
            QVCamp.Instance!.LoadCamp(user, campData);
        }
    }

    /// <summary>The level's goals are met.</summary>
    public static void LevelCompleted() => EndWith(LevelStateID.Complete);

    /// <summary>The level is lost.</summary>
    public static void Defeated() => EndWith(LevelStateID.Defeat);

    private static void EndWith(LevelStateID state)
    {
        if (CurrentLevel is { State: not (LevelStateID.Complete or LevelStateID.Defeat) } level)
            level.SetState(state);
    }

    private void ChangeLevel(string levelID, string text, Action<string> saveBefore)
    {
        if (_isWaitingForFlushToLoadScene || isLoadingLevel)
        {
            Session.Log.Warning($"{levelID} can't be entered: another change of scenes is under way.");
            return;
        }
        if (IsStoreDisconnected)
        {
            GuiManager.ErrorMessage("Refusing to load level: QVSyncManager is disconnected!");
            if (levelID != m_mostRecentHomeID)
                Request_LoadHomeLevelMap();
            return;
        }
        if (InAwayLevel)
            CommonUISystem.Instance?.HideLevelCompleteBackground();
        ShowScreenTransition(text);
        saveBefore(levelID);
        SuspendGoals(true);
        GameState = GameStateID.LoadingLevel;
        m_nextLevelID = levelID;
        StartRoutine(ChangeAndLoadScene(SceneID.Scene_Level, text));
    }

    // A change can follow another whose level was never built. The goals are suspended once all the same.
    private void SuspendGoals(bool suspend)
    {
        if (areGoalsSuspended == suspend)
            return;
        areGoalsSuspended = suspend;
        if (suspend)
            GoalManager.DisableGoalProgression();
        else
            GoalManager.EnableGoalProgression();
    }

    // Starting a level over must not save the lost one first.
    private static void PreSceneChange(string nextLevelID) =>
        PreSceneChange(m_currentScene != SceneID.Scene_Level || CurrentLevel is null || CurrentLevel.ID != nextLevelID);

    private static void PreSceneChange(bool saveState)
    {
        LocalDB.UpdateDataInHome();
        IsChangingScenes = true;
        if (saveState)
            SaveCurrentSceneAndPlayerData(true);
    }
}
