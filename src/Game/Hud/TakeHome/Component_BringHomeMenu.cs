/*
 * Runs the take-home choice after a won level. TriggerBringHomeMenu rolls the offer, opens the
 * panel and has Fill spawn one card per entry; each card reports its ticks back through
 * UpdateNumSelected. The done button and Escape both end in ClickCloseBtnEvent, which sets IsDone
 * and hands the menu to InLevel_UIEventHandler. GetSaveDataObject, AnnounceSelectedItems and
 * TrackSelectedPurchases read the cards in UI_MenuItems, so they have to run before RemoveEntries
 * empties that list.
 */
using System.Collections;

namespace Zuvivi.Hud;

/// <summary>The menu in which the player ticks what goes home after a won level.</summary>
public sealed class Component_BringHomeMenu : PopupUIBase
{
    /// <summary>
    /// How far the container slides on its way in and out, added below or taken from its resting
    /// place at half the panel height.
    /// </summary>
    private const float Height = 840;
    private const float SlideSeconds = 0.3f;

    [Authored]
    private ScrollView scrollView { get; set; } = null!;

    [Authored]
    private Grid grid { get; set; } = null!;

    [Authored]
    private Widget ground { get; set; } = null!;

    [Authored]
    private Label selectedCount { get; set; } = null!;

    /// <summary>
    /// One card per entry, in the order of the offer. Fill and RemoveEntries keep it in step with
    /// the cards under the grid.
    /// </summary>
    public List<Component_BringHomeMenuItem> UI_MenuItems { get; } = [];

    /// <summary>The player has ended the choice.</summary>
    public bool IsDone { get; private set; }

    /// <summary>Rolls the level's offer and opens the menu. With nothing to offer the level ends, and there is no menu.</summary>
    public static Component_BringHomeMenu? TriggerBringHomeMenu(LevelData level)
    {
        // Begin also saves the offer and puts its collected chests into the chest room, so it must
        // run once per win: a second call would roll again and could add another chest.
        var entries = OpenOffer.Begin(level);
        if (entries.Count == 0)
        {
            // Without a menu there is no done button to press, so the level is told from here.
            Game.CurrentLevel!.BringHomeMenuDone();
            return null;
        }
        // The entries mark what a goal at home needs.
        if (Milestone.Goals.IsReached())
            GoalManager.InitActiveGoalsWithSaveFileData(Level.LevelHomeID);
        var menu = Open();
        menu.Fill(entries);
        if (BringHomeOffer.IsTutorial(level))
            Game.Instance!.StartRoutine(CheckLevelRewardTutor());
        return menu;
    }

    public static Component_BringHomeMenu Open() => (Component_BringHomeMenu)UIManager.Instance!.OpenUIPanel("UIPanel_BringHomeMenu")!;

    /// <summary>Empty by design: the entries go when the menu closes.</summary>
    public static void SceneChangeCleanup() { }

    public void Fill(IEnumerable<BringHomeEntry> entries)
    {
        // Cards can outlive a hidden menu, see OnRemove, and would otherwise mix with the new
        // ones.
        RemoveEntries();
        IsDone = false;
        foreach (var entry in entries)
        {
            var item = UIPoolManager.Instance!.Spawn("UI_BringHomeMenu_Item", grid.Object)!.Get<Component_BringHomeMenuItem>()!;
            UI_MenuItems.Add(item);
            // The card calls UpdateNumSelected after a press, but not from SetInfo, hence the one
            // call after the loop.
            item.SetInfo(entry, UpdateNumSelected);
        }
        UpdateNumSelected();
    }

    public override void InitPanel()
    {
        base.InitPanel();
        _uiPriority = UIPriority.Unique;
        SetCustomTweenTime(0.25f, 0.2f);
    }

    /// <summary>
    /// Places the row by the number of cards, so it relies on Fill having run. With a panel 1000
    /// wide and cells 200 wide, three cards put the grid at -200, which centres them. Five would
    /// need -400, but the left limit is -500 + 90 + 145 = -265, so the row starts there and
    /// scrolls.
    /// </summary>
    public override void OnShowBegin()
    {
        float width = UIManager.Instance!.PanelWidth;
        ground.Width = width - 20;
        scrollView.Object.LocalPosition = new Vector3(0, 317, 0);
        (scrollView.Panel.ClipOffset, scrollView.Panel.ClipSize) = (Vector2.Zero, new Vector2(width - 90, 596));
        // Entries that fit stand in the middle.
        grid.Object.LocalPosition = new Vector3(Math.Max(-width / 2 + 90 + 145, -(UI_MenuItems.Count - 1) * grid.CellWidth / 2), 0, 0);
        grid.Reposition();
        scrollView.InvalidateBounds();
    }

    // Pushed off the stack by another panel, it keeps its entries and comes back.
    public override void OnRemove()
    {
        // The cards go once the choice is made or the level is no longer waiting for it. Otherwise
        // they stay, with their ticks.
        if (IsDone || Game.CurrentLevel is not { CompletedState: LevelCompleteStateID.BringHomeMenu })
            RemoveEntries();
    }

    /// <summary>Escape ends the choice as well. It may be one too many on the way out, so what costs nothing is taken along.</summary>
    public override void BackPressed()
    {
        // After the choice the ticks must not change any more, as they may already have been read.
        if (!IsDone)
            UI_MenuItems.ForEach(static item => item.TickIfFree());
        ClickCloseBtnEvent();
    }

    /// <summary>The done button.</summary>
    [Authored]
    public override void ClickCloseBtnEvent()
    {
        // A second press is ignored while the cards of the ended choice are still there. With no
        // cards the call goes through even when IsDone is set.
        if (IsDone && UI_MenuItems.Count > 0)
            return;
        // Set before the handler runs, because OnRemove and a repeated press both look at it.
        IsDone = true;
        InLevel_UIEventHandler.DoneWithBringHomeMenuClicked(this);
    }

    /// <summary>
    /// Closes the panel by way of the base class, since the override here only reports that the
    /// choice has ended.
    /// </summary>
    public void HideMenu() => base.ClickCloseBtnEvent();

    public override IEnumerator ShowPopupTween()
    {
        isShowUI = true;
        Object.SetActive(true);
        // Starts below the resting place before the slide. With a panel height of 1000 the
        // container moves from -1340 to -500.
        _mainContainer!.LocalPosition = new Vector3(0, -UIManager.Instance!.PanelHeight / 2 - Height, 0);
        yield return Slide("ShowBringHome", 0, EaseKind.QuadOut, 1);
    }

    public override IEnumerator HidePopupTween()
    {
        isShowUI = false;
        yield return Slide("HideBringHome", Height, EaseKind.QuadIn, 0);
        // Only after the slide, or the panel would vanish before it had moved out.
        DeactiveUI();
    }

    /// <summary>
    /// Collected chests are not among them: Toggle refuses those, and they are in the chest room
    /// already.
    /// </summary>
    public List<Component_BringHomeMenuItem> GetSelectedItems() => UI_MenuItems.FindAll(static item => item.m_selected);

    /// <summary>What waited to be brought home, and the ticked entries after it. Null when nothing is ticked.</summary>
    public SaveData_BringHome? GetSaveDataObject()
    {
        var ticked = GetSelectedItems().ConvertAll(static item => item.Entry);
        // Null comes back even when earlier items still wait, so it means that there is nothing to
        // add, not that nothing is waiting.
        if (ticked.Count == 0)
            return null;
        return new SaveData_BringHome
        {
            m_drawnObjectsData =
            [
                .. QVSaveLoad.LoadBringHomeData()?.m_drawnObjectsData ?? [],
                .. ticked.SelectMany(static entry => entry.MakeRecords()),
            ],
            BringLevelID = Game.CurrentLevel?.ID ?? "",
        };
    }

    /// <summary>Tells the reward ball and analytics what comes home.</summary>
    public void AnnounceSelectedItems()
    {
        // An entry of three goes to analytics as one text, "name-3", but to the reward collection
        // as the name three times. The collection is filled even when the current level has no
        // data.
        var ticked = GetSelectedItems().ConvertAll(static item => item.Entry);
        if (ticked.Count == 0)
            return;
        if (Game.CurrentLevel?.Data is { } level)
            QVAnalyticsHelper.Level_End_Reward(
                level.LevelIndex,
                level.LevelID,
                ticked.ConvertAll(static entry => $"{entry.Definition.TemplateName}-{entry.Count}")
            );
        if (Game.UseRewardContainer)
            RewardCollectionManager.Instance.SetLevelRewards([
                .. ticked.SelectMany(static entry => Enumerable.Repeat(entry.Definition.TemplateName, entry.Count)),
            ]);
    }

    public void TrackSelectedPurchases()
    {
        foreach (var item in UI_MenuItems)
        {
            var entry = item.Entry;
            // A free tick costs nothing and so sends no spend event.
            if (item.m_selected && entry.Cost > 0)
            {
                QVAnalyticsHelper.SendEconSpendEvent(
                    CurrencyID.Premium,
                    entry.Cost,
                    EnumEconSpendType.LEVEL_REWARD,
                    Game.CurrentLevelID,
                    entry.Definition
                );
                if (entry.IsVictoryChest)
                    QVAnalyticsHelper.SendRewardChestEvent(
                        "victory",
                        "purchased",
                        entry.Definition.TemplateName,
                        VictoryChestManager.NumberOfOccupiedSlots(),
                        -1
                    );
            }
            // Goes out for unticked cards too, with m_selected to tell them apart, and with Price
            // where the spend event has Cost.
            QVAnalyticsHelper.SendLevelRewardEvent(
                Game.CurrentLevelID,
                entry.Definition,
                -1,
                item.m_selected,
                CurrencyID.Premium,
                entry.Price
            );
        }
    }

    private static IEnumerator CheckLevelRewardTutor()
    {
        // The lesson points at the menu, so that must stand first.
        while (UI_TutorManager.Instance.IsTutoring() || UIManager.IsBusy)
            yield return Wait.Seconds(0.2f);
        LessonOrder.Instance.Tell(LessonMoment.TakeHomeMenu);
    }

    /// <summary>
    /// Moves the container and fades the mask together. Only the fade is waited for, but both take
    /// SlideSeconds, so the move ends with it. A belowScreen of 0 is the resting place.
    /// </summary>
    private IEnumerator Slide(string tweenName, float belowScreen, EaseKind ease, float maskAlpha)
    {
        Tween.MoveTo(_mainContainer, tweenName, true, SlideSeconds, 0, -UIManager.Instance!.PanelHeight / 2 - belowScreen, ease);
        var mask = _bgMaskContainer!;
        yield return Motion.Value(mask.Alpha, maskAlpha, SlideSeconds, alpha => mask.Alpha = alpha).Wait();
    }

    /// <summary>
    /// Collected chests count as taken though they can't be ticked: five cards with one such chest
    /// and two ticks read "3/5".
    /// </summary>
    private void UpdateNumSelected() =>
        selectedCount.Text = NumberText.Of(
            $"{UI_MenuItems.Count(static item => item.m_selected || item.m_victoryChestCollected)}/{UI_MenuItems.Count}"
        );

    private void RemoveEntries()
    {
        UI_MenuItems.ForEach(static item => item.Object.DestroyNow());
        UI_MenuItems.Clear();
    }
}
