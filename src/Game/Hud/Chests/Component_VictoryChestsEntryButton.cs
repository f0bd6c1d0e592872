namespace Zuvivi.Hud;

/// <summary>The HUD's way to the victory chests, with a dot for each slot and the running wait.</summary>
public sealed class Component_VictoryChestsEntryButton : Component
{
    private bool wasJustUnlocking;
    private int shownSeconds = -1;

    [Authored]
    private List<SceneObject> m_victoryChestsReady { get; set; } = null!;

    [Authored]
    private List<SceneObject> m_victoryChestsIdleLocked { get; set; } = null!;

    [Authored]
    private List<SceneObject> m_victoryChests_Unlocking { get; set; } = null!;

    /// <summary>The bar with the time left. It takes the place of the button's name.</summary>
    [Authored]
    private KitBar slider { get; set; } = null!;

    [Authored]
    private SceneObject labelName { get; set; } = null!;

    [Authored]
    private SceneObject labelNew { get; set; } = null!;

    [Authored]
    private SceneObject labelReady { get; set; } = null!;

    /// <summary>The player has chests, and is where their button stands.</summary>
    public static bool IsOnHud => IsAvailable && Game.InAHomeArea;

    private static bool IsAvailable => VictoryChestManager.FeatureIsActive() && LevelDataManager.UnlockedRewardsYet();

    public static void RefreshMainPanelChestBtn() => ShowChestHUD(showFront: false);

    /// <param name="showFront">It lies over open panels.</param>
    public static void ShowChestHUD(bool showFront)
    {
        if (CommonUISystem.Instance?.mainPanel.OrNone() is not { victoryChestsInventory: { } entry } panel)
            return;
        var button = HudButtons.Find(entry.Object.Name);
        // Whoever comes home with a chest needn't wait for the lesson.
        if (IsOnHud)
            HudNews.Note(button);
        button.Refresh();
        if (IsOnHud)
            panel.SetVictoryChestDepth(showFront);
    }

    /// <summary>Hides the button while the player has no chests yet.</summary>
    public bool CheckActiveState()
    {
        if (IsAvailable)
            return true;
        Object.SetActive(false);
        return false;
    }

    public void UpdateStatus()
    {
        if (!CheckActiveState())
            return;
        for (int i = 0; i < VictoryChestManager.chestCount; i++)
        {
            var state = VictoryChestManager.chestsInventory[i].GetState();
            m_victoryChestsReady[i].SetActive(state == VictoryChestState.Ready);
            m_victoryChests_Unlocking[i].SetActive(state == VictoryChestState.Unlocking);
            m_victoryChestsIdleLocked[i].SetActive(state == VictoryChestState.Locked);
        }
        bool isIdle = !VictoryChestManager.IsUnlockingInProgress();
        labelReady.SetActive(isIdle && VictoryChestManager.First(VictoryChestState.Ready) is not null);
        labelNew.SetActive(isIdle && !labelReady.Active && VictoryChestManager.First(VictoryChestState.Locked) is not null);
    }

    [Authored]
    public void Event_Pressed() => UIManager.Instance?.OpenUIPanel(Component_ModalVictoryChestRoom.Panel, UILayer.Normal);

    // Each frame looks at the slots, so it needs no subscription to their event.
    protected override void OnFrame()
    {
        UpdateStatus();
        var chest = VictoryChestManager.GetChestCurrentlyUnlocking();
        slider.Object.SetActive(chest is not null);
        labelName.SetActive(chest is null);
        int seconds = chest?.TimeToUnlockInSeconds() ?? -1;
        if (chest is not null && seconds != shownSeconds)
            slider.Show(
                chest.SliderValue,
                Since.IsInDoubt ? "?" : UIUtil.GetFormatTime_BySecond_TwoUnit(TimeSpan.FromSeconds(seconds)).TrimStart()
            );
        if (chest is null && wasJustUnlocking)
            AudioManager.Play(AudioManager.SFX_VictoryChest_TimerHitsZero);
        (wasJustUnlocking, shownSeconds) = (chest is not null, seconds);
    }
}
