namespace Zuvivi.Collections;

/// <summary>The collection book of the home area: all garden chains, their points and sources, and the tasks.</summary>
public sealed partial class Menu_ItemsDiscovered : DiscoveryBook
{
    [Names(ContentKind.Panel)]
    public const string Panel = "Discovery/UIPanel_Discovery";
    public const int GemsPerUnlock = 2;

    /// <summary>The source row of the selected chain.</summary>
    private UIPanel_DiscoveryPopupData? discoveryPopupData;

    public override bool PaysGems => true;

    protected override IEnumerable<(TabType, UI_SubTab)> Tabs =>
        [
            (TabType.Task, taskBtn),
            (TabType.Resources, resourceBtn),
            (TabType.Building, buildingBtn),
            (TabType.Elf, elfBtn),
            (TabType.Goods, goodsBtn),
        ];

    protected override TabType FirstTab => TabType.Task;

    // The lesson waits for the one about the battle pass.
    private static bool IsLessonDue =>
        UI_TutorManager.Instance is { IsNewPlayer: true } lessons
        && Game.InAHomeArea
        && lessons.IsPending(TutorStep.Tip_DiscoverUnLock2)
        && !lessons.IsTutoring()
        && Milestone.BattlePass.IsReached();

    [Authored]
    private UI_SubTab taskBtn { get; set; } = null!;

    [Authored]
    private UI_SubTab buildingBtn { get; set; } = null!;

    [Authored]
    private SceneObject helpBtn { get; set; } = null!;

    [Authored]
    private KitBar mainSlider { get; set; } = null!;

    public override DiscoveryItemStateID StateOf(MatchObjectDefinition item) => item.m_discoveryState;

    public override void InitPanel()
    {
        base.InitPanel();
        DiscoveryManager.menuItemsDiscovered ??= this;
    }

    public override void OnShowBegin()
    {
        base.OnShowBegin();
        if (!IsLessonDue)
            return;
        SwitchTabBtn(TabType.Goods, null, true);
        UI_TutorManager.Instance.RunTutorWithTutorStep(TutorStep.Tip_DiscoverUnLock2);
    }

    public override void OnHideEnd()
    {
        base.OnHideEnd();
        rightTaskItems.Clear();
    }

    public override void RefreshRed()
    {
        base.RefreshRed();
        taskBtn.SetPip(NDTaskMgr.CanShowPip(NDTaskMgr.AnyKind));
        RefreshLeftTaskItemRed();
    }

    public override bool TryUnlock(ScrollItem_ItemDiscovered card)
    {
        if (!Game.InAHomeArea)
            return false;
        var item = card.m_def;
        QVAnalyticsHelper.TrackIllustratedBookInfo(item.type_Chain);
        using (QVSaveLoad.Together())
        {
            item.m_discoveryState = DiscoveryItemStateID.Discovered;
            if (TakeUnpaid(NewDiscoveryList, item))
                Currencies.UpdateCurrencyAmount(CurrencyID.Premium, GemsPerUnlock, "discover_triggerUnlock");
        }
        Fly("icon_trophy", card.Object, mainSlider.Object, () => UnlockItem(item));
        Fly("icon_gem", card.Object, Hud!.Bar_Premium!.Object);
        UpdateUnGetItemDate(item);
        return true;
    }

    /// <summary>The help button: how the tasks work, or where the selected chain comes from.</summary>
    [Authored]
    public void ClickSourceBtn()
    {
        if (currentTabType == TabType.Task)
            UIManager.Instance?.OpenUIPanel(UIPanel_DiscoveryTaskTip.Panel, UILayer.Popup, hideOpenUI: false);
        else if (discoveryPopupData is not null)
            UIPanel_DiscoveryPopup.Open(discoveryPopupData);
    }

    protected override IEnumerable<MatchObjectDefinition> ReadChains() => BookChains.OfGarden();

    protected override void DrawTab(TabType tab)
    {
        // Points still in flight belong to the bar of the tab that is left.
        EndFlights();
        base.DrawTab(tab);
        helpBtn.SetActive(false);
        taskContainer.SetActive(tab == TabType.Task);
        if (tab == TabType.Task)
        {
            RefreshTaskLeft(NDTaskMgr.ScoreKind);
            return;
        }
        rightTaskItems.Clear();
        ChangeMainSlider(DiscoveryManager.TryGetScoreByKey(tab.ToString()), animate: false);
    }

    protected override void OnChainSelected(MatchObjectDefinition chain)
    {
        discoveryPopupData = DiscoveryManager.GetDataByChainName(chain.TemplateName);
        helpBtn.SetActive(discoveryPopupData is not null);
    }

    /// <summary>The points of an unlocked item have reached the score bar.</summary>
    private void UnlockItem(MatchObjectDefinition item)
    {
        ChangeMainSlider(DiscoveryManager.RecheckTaskWhenItemUnlock(item), animate: true);
        DiscoveryManager.CheckTask();
        Hud?.RefreshDiscoveryRed();
        RefreshRed();
    }

    private void ChangeMainSlider(ChainScore score, bool animate) => mainSlider.Show(score.Fraction, score.ToString(), animate);
}
