/*
 * Shows the breed tabs and the cards of one breed, with the opened breed remembered by id in
 * activeBreed. Each showing replaces the controller: the earlier one's events are disabled, then
 * the new one runs Show and ActiveEvent. The tab list is sized by InstantiateTabs, filled, and
 * then passed to RestoreActiveTab, which focuses the remembered breed. Later changes go through
 * SwitchTab, which keeps activeBreed and the focused tab in step.
 */
namespace Zuvivi.Collections;

/// <summary>The panel of the creature book: breed tabs below, the cards of one breed above.</summary>
public sealed partial class ElvesBookView : UIPanelBase
{
    [Names(ContentKind.Panel)]
    public const string Template = "UIPanel_ElvesBook";

    private const string TabTemplate = "UI_ElvesBook_Tab";

    private readonly List<ElvesBookTabView> tabs = [];

    // By breed, not by widget: a discovery sorts the tabs anew.
    private string? activeBreed;
    /// <summary>
    /// True until the first showing of this instance ends, so the tab strip is scrolled to the
    /// active breed only once and later keeps the player's position.
    /// </summary>
    private bool isFirst = true;

    [Authored]
    private KitWindow window { get; set; } = null!;

    [Authored]
    private ScrollView tabScrollView { get; set; } = null!;

    [Authored]
    private Grid tabGrid { get; set; } = null!;

    [Authored]
    private Label discoveriesNumber { get; set; } = null!;

    [Authored]
    private Label powerNumber { get; set; } = null!;

    [Authored]
    private Component_UITransition discoveriesTip { get; set; } = null!;

    [Authored]
    private Component_UITransition zuviviPowerTip { get; set; } = null!;

    [Authored]
    private Label discoveriesTitle { get; set; } = null!;

    [Authored]
    private Label powerTitle { get; set; } = null!;

    public ElvesBookController? Controller { get; private set; }

    /// <summary>For lessons: switches the open book to a breed, or else to its default tab.</summary>
    public static void SwitchToBreed(string breedId)
    {
        // Does nothing unless this book is the current active UI and already has a controller. An
        // unknown breed falls back to the default tab, and without that nothing is switched.
        if (
            UIManager.GetCurrentActiveUI() is ElvesBookView { Controller: { } controller } view
            && (view.GetTab(breedId) ?? controller.GetDefaultActiveTab()) is { } tab
        )
            controller.OnSwitchTab(tab, forceSwitch: true);
    }

    public override void InitPanel()
    {
        InitByDefaultFormat();
        SetUIInfo(UIPriority.Unique, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        IsInit = true;
    }

    public override void OnRefresh() => SetBarsInFront(true);

    public override void OnRemove() => SetBarsInFront(false);

    public override void OnShowBegin()
    {
        SetBarsInFront(true);
        // This kind of panel has no tween that would fade its shade in.
        _bgMaskContainer!.Alpha = 1;
        discoveriesTip.HideImmediate();
        zuviviPowerTip.HideImmediate();
        // After the next line nothing here refers to the earlier controller, so this is the last
        // chance to disable its events.
        Controller?.DiableEvent();
        Controller = new ElvesBookController(this);
        Controller.Show();
        Controller.ActiveEvent();
        if (IsOpenedAnew)
            contentScrollView.ResetPosition();
        // The drag position is a fraction of the strip: tab 3 of 7 tabs gives 3 / 6 = 0.5. A breed
        // that isn't found has index -1 and counts as 0, and the divisor is at least 1, so one tab
        // or none doesn't divide by zero.
        if (isFirst)
            tabScrollView.DragPosition = new Vector2(Math.Max(GetTabIndex(activeBreed), 0) / (float)Math.Max(tabs.Count - 1, 1), 0);
        isFirst = false;
    }

    public override void OnHideBegin() => Controller?.DiableEvent();

    [Authored]
    public void ClickDiscoveriesTipBtn() => Toggle(discoveriesTip);

    [Authored]
    public void ClickPowerCountTipBtn() => Toggle(zuviviPowerTip);

    public void SetTitleState(int power, int discovered)
    {
        window.SetTitle(LocalizedText.Get(LanguageConsts.SceneUI_ElvesBook_Title));
        (discoveriesTitle.Text, discoveriesNumber.Text) = (LocalizedText.ZuviviBook_Discoveries, discovered.ToThousandthString());
        (powerTitle.Text, powerNumber.Text) = (LocalizedText.TotalZuviviPower, power.ToThousandthString());
    }

    public IReadOnlyList<ElvesBookTabView> GetTabs() => tabs;

    public ElvesBookTabView? GetTab(string? breedId) => tabs.Find(tab => tab.BreedID == breedId);

    public int GetTabIndex(string? breedId) => tabs.FindIndex(tab => tab.BreedID == breedId);

    public ElvesBookTabView? GetActiveTab() => GetTab(activeBreed);

    /// <summary>
    /// Only the difference is spawned or released, at the end of the list. Tabs that stay keep
    /// their old breed and state until they are filled again.
    /// </summary>
    public void InstantiateTabs(int count)
    {
        while (tabs.Count < count)
            tabs.Add(UIPoolManager.Instance!.Spawn(TabTemplate, tabGrid.Object)!.Get<ElvesBookTabView>()!);
        // The removal runs after the loop body, so tabs[^1] is still the tab to hand back to the
        // pool.
        for (; tabs.Count > count; tabs.RemoveAt(tabs.Count - 1))
            UIPoolManager.Instance!.UnSpawn(TabTemplate, tabs[^1].Object);
    }

    /// <returns>The tab that is active afterwards: an undiscovered one is refused.</returns>
    public ElvesBookTabView? SwitchTab(ElvesBookTabView tab)
    {
        // A focused tab is left as it is, and so is an undiscovered one; in both cases the caller
        // gets the tab that was active before.
        if (tab.state == ElvesBookTabView.State.Unfocused)
        {
            // Must come before activeBreed changes, because GetActiveTab finds the old tab through
            // it.
            GetActiveTab()?.SetTabState(ElvesBookTabView.State.Unfocused);
            activeBreed = tab.BreedID;
            tab.SetTabState(ElvesBookTabView.State.Focused);
        }
        return GetActiveTab();
    }

    /// <summary>After the tabs were filled: lays them out and focuses the active breed, unless it can't be opened any more.</summary>
    public void RestoreActiveTab()
    {
        tabGrid.Reposition();
        // Other tabs aren't unfocused here. When the breed has no tab or is undiscovered,
        // activeBreed becomes null, so the next SwitchTab has no old tab to unfocus.
        if (GetActiveTab() is { state: not ElvesBookTabView.State.Undiscovered } tab)
            tab.SetTabState(ElvesBookTabView.State.Focused);
        else
            activeBreed = null;
    }

    protected override void OnDestroyed() => Controller?.DiableEvent();

    /// <summary>
    /// Without a HUD there are no coin and premium buttons to move, and the call does nothing.
    /// </summary>
    private static void SetBarsInFront(bool front)
    {
        if (CommonUISystem.Instance?.mainPanel.OrNone() is not { } hud)
            return;
        hud.SetCoinBtnDepth(front);
        hud.SetPremiumBtnDepth(front, true);
    }

    private static void Toggle(Component_UITransition tip)
    {
        if (tip.IsShowing)
            tip.Hide();
        else
            tip.Show();
    }
}
