using System.Collections;

namespace Zuvivi.App;

// From one scene to another: save, clear the screen, fetch what the next place needs, load.
public sealed partial class Game
{
    private const float LeavingSeconds = 1.5f;
    private const float EnteringSeconds = 0.5f;

    private bool _isWaitingForFlushToLoadScene;
    private bool _didReceiveFlushToLoadLevel;
    private SceneID _loadSceneIdAfterFlush;
    private string _waitingForFlushLoadingText = "";
    private bool isWaitingLoadLevelSceneAsync;
    private bool isFirstLoadHomeLevel = true;

    /// <summary>Loads what a scene change waits for. While one is under way, nothing else of the frame runs.</summary>
    private bool LoadPendingScene()
    {
        if (!_isWaitingForFlushToLoadScene)
            return false;
        if (!_didReceiveFlushToLoadLevel || isWaitingLoadLevelSceneAsync)
            return true;
        isWaitingLoadLevelSceneAsync = true;
        if (isFirstLoadHomeLevel)
            LoadLevelScene(_loadSceneIdAfterFlush, Done);
        else
            StartRoutine(LoadLevelScene_IEnumerator(_loadSceneIdAfterFlush, Done));
        return isWaitingLoadLevelSceneAsync;

        void Done() => _isWaitingForFlushToLoadScene = isWaitingLoadLevelSceneAsync = isFirstLoadHomeLevel = false;
    }

    private IEnumerator ChangeAndLoadScene(SceneID sceneId, string loadText)
    {
        _isWaitingForFlushToLoadScene = true;
        _didReceiveFlushToLoadLevel = false;
        _loadSceneIdAfterFlush = sceneId;
        _waitingForFlushLoadingText = loadText;
        LoadHomeSeconds = Session.Clock.LocalNow.TimeOfDay.TotalSeconds;
        if (UIManager.HasUI)
        {
            UIManager.Instance?.CloseAllUI(false, false);
            if (QVSaveLoad.IsHeld(SavingHold.Reloading) && m_nextLevelID == Level.LevelHomeID)
                SetScreenTransitionProgress(0.95f, _waitingForFlushLoadingText);
            yield return null;
        }
        if (!QVServices.GetAssetBundleService.LoadABForLevel(m_nextLevelID))
            Session.Log.Warning($"Failed to load all required bundles for level {m_nextLevelID},return to world map");
        _didReceiveFlushToLoadLevel = true;
    }

    private void LoadLevelScene(SceneID scene, Action callback)
    {
        if (isLoadingLevel)
            return;
        isLoadingLevel = true;
        SetScene(SceneID.SCENE_SWITCH);
        SceneExitCleanup();
        World.Current.LoadScene(scene.ToString());
        isLoadingLevel = false;
        callback();
    }

    private IEnumerator LoadLevelScene_IEnumerator(SceneID scene, Action callback)
    {
        if (isLoadingLevel)
            yield break;
        isLoadingLevel = true;
        SetScene(SceneID.SCENE_SWITCH);
        SceneExitCleanup();
        yield return LoadScene(scene.ToString());
        isLoadingLevel = false;
        callback();
    }

    // The waits let the load screen come up and be seen.
    private static IEnumerator LoadScene(string sceneName)
    {
        double start = Session.Clock.UnscaledTime;
        yield return ShowProgress(start, LeavingSeconds);
        yield return Wait.EndOfFrame;
        var load = World.Current.LoadSceneAsync(sceneName, mayEnter: false);
        yield return ShowProgress(start, LeavingSeconds + EnteringSeconds);
        load.MayEnter = true;
        yield return load;
    }

    private static IEnumerator ShowProgress(double start, float until)
    {
        while (Session.Clock.UnscaledTime - start is var passed && passed < until)
        {
            // A reload has come further already.
            if (!QVSaveLoad.IsHeld(SavingHold.Reloading))
                SetScreenTransitionProgress((float)passed / (LeavingSeconds + EnteringSeconds));
            yield return null;
        }
    }

    private static void SetScene(SceneID scene)
    {
        if (m_currentScene != SceneID.SCENE_SWITCH)
            m_previousScene = m_currentScene;
        m_currentScene = scene;
    }

    private static void SceneExitCleanup()
    {
        BouncingArrow.SceneExitCleanup();
        UberShopSystem.CleanUberShop();
    }

    private void OnSceneLoaded(string name)
    {
        if (name == LoaderScene)
        {
            m_currentScene = SceneID.GAME_LOADER;
            m_previousScene = SceneID.APP_LOADER;
            return;
        }
        SetScene(Globals.GetEnumValue<SceneID>(name));
        if (!hasShownUpdateMessage && LiveAppVersionIsGreaterThanCurrentVersion())
        {
            hasShownUpdateMessage = true;
            UIManager.Show(
                ModalGeneric1ButtonDefinition.Presets.Simple1Button(
                    LocalizedText.Dialog_Update_NewVersion_Title,
                    LocalizedText.Dialog_Update_NewVersion_Text.Replace(
                        "{0}",
                        LocalizedText.Dialog_Update_NewVersion_GoogleStore,
                        StringComparison.Ordinal
                    ),
                    LocalizedText.Dialog_Update_NewVersion_Button
                ),
                ShowUIType.AddFirst
            );
        }
        TriggeredEventEligibilityPopup = TriggeredEventEntryPopup = false;
    }

    /// <summary>Cleans up the old scene's state. The new scene is loaded already, but empty.</summary>
    private static void SceneChangeCleanup()
    {
        if (m_previousScene == SceneID.Scene_Level)
            Component_BringHomeMenu.SceneChangeCleanup();
        UPoolCache.Instance.SceneChangeCleanup();
        DrawnObject.SceneChangeCleanup();
        Monster.Monster_SceneChangeCleanup();
        Enemy.Enemy_SceneChangeCleanup();
        Globals.GarbageCollect();
        ParticleManager.SceneChangeCleanup();
        MasterObjectMover.Instance.SceneChangeCleanup();
        CriticalMassRemoval.SceneChangeCleanup();
        QVServices.GetTimerService.RemoveAllListeners();
        EffectManager.SceneChangeCleanup();
        Tween.UncoverCamera();
        RewardCollectionManager.Instance.SceneChangeCleanup();
        NumModalsShowingOnWorldMap = 0;
        LevelUtils.levelStats.Reset();
        IsChangingScenes = false;
    }
}
