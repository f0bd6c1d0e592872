namespace Zuvivi.App;

// The game itself doesn't call these.
public sealed partial class Game
{
    /// <summary>True from the start of a reload from the save until the camp is entered again.</summary>
    public static bool m_gameDataReloadLevel
    {
        get => QVSaveLoad.IsHeld(SavingHold.Reloading);
        set => QVSaveLoad.SetHold(SavingHold.Reloading, value);
    }

    /// <summary>While true, scene changes, pauses and quitting save nothing.</summary>
    public static bool temp_DontSaveData
    {
        get => QVSaveLoad.IsHeld(SavingHold.Erased);
        set => QVSaveLoad.SetHold(SavingHold.Erased, value);
    }

    public static bool CurrentLevelDataExists => CurrentLevel?.Data is not null;

    /// <summary>In an ordinary level whose rewards aren't saved yet.</summary>
    public static bool ShouldSaveInLevel => InAwayLevel && CurrentLevel is { RewardsSavedToFile: false };

    public static bool WorldMapV2 => TolmiraAppConfig.VIZOD_ENABLED;

    public static void FriendsSystem_SocialInit(Action? showPipSuccessedCB = null, Action? myTagCB = null) { }

    public static void SnapMessage_Get(string? snapKey)
    {
        if (!snapKey.IsNullOrEmpty())
            Ask("level-get_message", "key", snapKey);
    }

    public static void Request_LoadGuildHome()
    {
        EndLevel();
        LoadGuildHome();
    }

    public static void LoadGuildHome() =>
        Instance?.ChangeLevel(m_guildHomeID, LocalizedText.Load_FlyingToGuildHome, _ => PreSceneChange(true));

    public static string m_guildHomeID => "Level_GuildHome";

    public void FlushAndLoadScene(SceneID sceneId, string loadText) => StartRoutine(ChangeAndLoadScene(sceneId, loadText));

    public static void SetScreenTransitionProgressText(string text) =>
        CommonUISystem.Instance?.uiPanel_loadPanel.OrNone()?.SetProgressText(text);
}
