namespace Zuvivi.Hud;

/// <summary>Sets up a level's HUD, and shows the goals' progress.</summary>
public sealed partial class InLevel_UIEventHandler : Singleton<InLevel_UIEventHandler>
{
    private const float BubbleStep = 1.25f;

    private SceneObject? m_UIRootTF;

    /// <summary>Bars for dead land that heals.</summary>
    public ObjectPool? progressBarPool { get; private set; }

    /// <summary>Width of the longest of them.</summary>
    public float ProgressBarWidth => 300;

    /// <summary>The hint for what happens when the dragged item is dropped there.</summary>
    [Authored]
    public SceneObject? DropTargetInfo { get; set; }

    [Authored]
    public Label? DropTargetText { get; set; }

    [Authored]
    public SceneObject[] ParticalBubbles { get; set; } = [];

    [Authored]
    public SceneObject? HomeAreaDecoration { get; set; }

    [Authored]
    public SceneObject? LevelBgTF { get; set; }

    [Authored(Optional = true)]
    public SceneObject? CampLevelBG { get; set; }

    /// <summary>The root of the level's widgets.</summary>
    public static SceneObject? UIRootTF
    {
        get
        {
            if (Instance is not { } handler)
                return null;
            if (!handler.m_UIRootTF.Exists())
                handler.m_UIRootTF = World.Current.Find("UI Root") ?? GuiManager.UIRoot;
            return handler.m_UIRootTF;
        }
    }

    public static bool IsAnyShopShowing => UberShopSystem.IsAnyShopShowing;

    public static bool IsFriendModeRequirementMet => DrawnObject.TotalZuviviPower > 7;

    /// <summary>The level map has been seen since the last level, so the new stars may show.</summary>
    public static bool fromLevelFlagEnd
    {
        get => Session.Of<State>().FromLevelEnd;
        set => Session.Of<State>().FromLevelEnd = value;
    }

    private static UI_GoalContainer? Goals => CommonUISystem.Instance?.mainPanel.OrNone()?.GoalContainer.OrNone();

    /// <summary>A headline over the middle of the screen. It comes with the first level won.</summary>
    public static void ShowBanner(string text)
    {
        if (text.Length == 0 || !LevelDataManager.IsFirstLevelWon || CommonUISystem.Instance?.mainPanel.OrNone() is not { } panel)
            return;
        panel.HeadlineGeneric_Label.SetText(text);
        panel.HeadlineGeneric_Transitioner.OrNone()?.Show();
    }

    public static void SetBgInfo(bool isHome)
    {
        if (Instance is { ParticalBubbles: [var first, var second, ..] })
        {
            first.SetActive(!isHome);
            second.SetActive(!isHome);
        }
    }

    /// <param name="width">Cells of the map in a row.</param>
    public static void SetParticleInfo(int width)
    {
        if (Instance is { ParticalBubbles: [_, var second, ..] })
            second.LocalPosition += new Vector3(BubbleStep * (width - 2), 0, 0);
    }

    /// <summary>Tells the player what a fog area still asks for.</summary>
    public static void TryShowFogGoalInfoPanel(Component_FogArea fogArea)
    {
        if (fogArea.m_fogGoal is { } goal)
            UIManager.Instance?.OpenUIPanel(
                new ModalDefinition_GoalFogInfo(goal.m_countLabelText, goal.Text, LocalizedText.Get("UI/Challenge/ElfPower")),
                UILayer.Popup,
                ShowUIType.AddFirst,
                true
            );
    }

    public static void ShowZuviviBook()
    {
        BouncingArrow.Disable(HelpArrowTypeID.ZuviviBook);
        UIManager.Instance?.OpenUIPanel(ElvesBookView.Template, showType: ShowUIType.RemoveAll);
    }

    public static void ShowDropTargetInfo(Vector3 at, string text)
    {
        if (Instance is not { DropTargetInfo: { } hint } handler)
            return;
        hint.Position = at;
        hint.LocalScale = Component_ProgressMeter.ReadableScale;
        handler.DropTargetText.SetText(text);
        hint.SetActive(true);
    }

    public static void HideDropTargetInfo() => Instance?.DropTargetInfo.TrySetActive(false);

    /// <summary>The selected item does what a tap on it does.</summary>
    [Authored]
    public void ObjectInfoActionButtonClicked() =>
        CommonUISystem.Instance?.mainPanel.OrNone()?.ObjectInfoBar.OrNone()?.TryTriggerObjectAction();

    public void ShowLoadTransition(string text) => CommonUISystem.Instance?.uiPanel_loadPanel.OrNone()?.ShowLoadTransition(text);

    public void HideLoadTransition() => CommonUISystem.Instance?.uiPanel_loadPanel.OrNone()?.HideLoadTransition();

    protected override void OnStarted()
    {
        foreach (var popup in Goals?.GoalProgressPopups ?? [])
        {
            popup.Object.SetActive(true);
            if (popup.Get<Widget>() is { } widget)
                widget.Alpha = 0;
        }
    }

    // Its container is the board, which would stay in memory with all that stood there.
    protected override void OnDestroyed() => progressBarPool = null;

    protected override void OnAppPause(bool isPaused)
    {
        if (!isPaused)
            TimerService.Instance.UpdateRemoteTime();
    }

    private sealed class State
    {
        public bool FromLevelEnd;

        /// <summary>What the star tally showed last; the camp's HUD is made anew after each level.</summary>
        public int? ShownStars;
    }

    /// <summary>Empty by design: the win panel celebrates.</summary>
    public static void ShowVictoryAnimation(string term) { }

    public void DevConsoleButtonClicked() => DeveloperConsole.ShowConsoleButtonPressed = true;

    public static void ShowProgressionDupeOffer(DrawnObject dupeCase, string? itemId)
    {
        if (dupeCase.Exists() && !string.IsNullOrEmpty(itemId))
            UIManager.Show(new UIPanelData_ProgressionDupeOffer(dupeCase, itemId));
    }

    public static void ShowTimedBundle(BundleData? bundle)
    {
        if (bundle is not null)
            UIManager.Show(new UIPanelData_TimedBundle(bundle), UILayer.Popup);
    }
}
