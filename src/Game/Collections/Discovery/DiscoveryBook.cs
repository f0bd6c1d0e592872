namespace Zuvivi.Collections;

/// <summary>What the home book and the event book share: tabs, the chains on the left page, one chain's items on the right.</summary>
public abstract partial class DiscoveryBook : PopupUIBase
{
    [Names(ContentKind.Template)]
    private const string ChainCell = "Discovery/UI_DiscoveryBook_ChainItem";

    [Names(ContentKind.Template)]
    private const string ItemCell = "Discovery/UI_DiscoveryBook_Item";
    private const float LeftSpring = 3.5f;
    private const float RightSpring = 2;

    /// <summary>The representatives of each tab's chains, in chain order.</summary>
    private readonly Dictionary<TabType, List<MatchObjectDefinition>> chainTypeDate = [];

    private MatchObjectDefinition? tempInitDef;

    public enum TabType
    {
        Task,
        Resources,
        Building,
        Elf,
        Goods,
        Common,
        None,
    }

    public TabType currentTabType { get; private set; } = TabType.None;

    /// <summary>The representative of the chain on the right page.</summary>
    public MatchObjectDefinition? SelectedChain { get; private set; }

    /// <summary>An unlock pays gems and points, as at home; otherwise it pays a coin.</summary>
    public abstract bool PaysGems { get; }

    internal static UIPanel_MainPanel? Hud => CommonUISystem.Instance?.mainPanel.OrNone();

    [Authored]
    protected UI_SubTab resourceBtn { get; set; } = null!;

    [Authored]
    protected UI_SubTab elfBtn { get; set; } = null!;

    [Authored]
    protected UI_SubTab goodsBtn { get; set; } = null!;

    protected abstract IEnumerable<(TabType Tab, UI_SubTab Button)> Tabs { get; }

    /// <summary>The tab that shows when the book is opened without a focus item.</summary>
    protected abstract TabType FirstTab { get; }

    [Authored]
    private Label m_labelChain { get; set; } = null!;

    [Authored]
    private Label m_labelTabType { get; set; } = null!;

    [Authored]
    private KitButton unGetItemAreaBtn { get; set; } = null!;

    [Authored]
    private SceneObject leftContainer { get; set; } = null!;

    [Authored]
    private SceneObject rightCommonContainer { get; set; } = null!;

    [Authored]
    private BookList leftItems { get; set; } = null!;

    [Authored]
    private BookList rightCommonItems { get; set; } = null!;

    [Authored]
    private KitNotice emptyNotice { get; set; } = null!;

    public abstract DiscoveryItemStateID StateOf(MatchObjectDefinition item);

    /// <summary>Makes a waiting item discovered and pays for it.</summary>
    /// <returns>False when the player is no longer where this book belongs.</returns>
    public abstract bool TryUnlock(ScrollItem_ItemDiscovered card);

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Unique, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        unGetItemAreaBtn.SetClick(OpenNextUnclaimed);
    }

    /// <summary>Sets the item that shows when the book has opened.</summary>
    public void InitWhenOpen(MatchObjectDefinition? focus) => tempInitDef = focus;

    public override void OnShowBegin()
    {
        foreach (var (tab, button) in Tabs)
            button.SetInfo((int)tab, TitleOf(tab), false, index => SwitchTabBtn((TabType)index, null, true));
        InitChainTypeData();
        RefreshRed();
        currentTabType = TabType.None;
        // A book that comes back from under another panel stays at its chain.
        if (!ShowSpecialItem(tempInitDef ?? SelectedChain, true))
            SwitchTabBtn(FirstTab, null, true);
    }

    public override void OnShowEnd()
    {
        ShowSpecialItem(tempInitDef, false);
        tempInitDef = null;
    }

    public override void OnHideEnd()
    {
        EndFlights();
        (currentTabType, SelectedChain) = (TabType.None, null);
        leftItems.Clear();
        rightCommonItems.Clear();
    }

    /// <summary>Turns to an item's tab and chain.</summary>
    /// <returns>False when the book doesn't list the item.</returns>
    public bool ShowSpecialItem(MatchObjectDefinition? item, bool needRefresh)
    {
        if (item is null || !ChainsOf(TabOf(item)).Exists(chain => chain.ChainObj == item.ChainObj))
            return false;
        SwitchTabBtn(TabOf(item), item, needRefresh);
        return true;
    }

    /// <param name="item">The item to select; without one a new tab shows its first unclaimed item, or its first chain.</param>
    /// <param name="needRefresh">Also scrolls the list of chains to the item's.</param>
    public void SwitchTabBtn(TabType tab, MatchObjectDefinition? item, bool needRefresh)
    {
        if (tab != currentTabType && tab != TabType.None)
        {
            DrawTab(tab);
            item ??= FindCanUnlockObj(tab) ?? ChainsOf(tab).FirstOrDefault()?.ChainObj?.Chain[0];
        }
        if (item is not null)
            SelectSpecialItem(item, needRefresh);
    }

    /// <summary>Shows a chain on the right page and marks its cell.</summary>
    public void SelectChain(MatchObjectDefinition chain)
    {
        if (chain == SelectedChain)
            return;
        SelectedChain = chain;
        foreach (var cell in leftItems.Shown<ScrollItem_ItemDiscoveredChain>())
            cell.SetSelect(cell.m_def == chain);
        RefreshRightCommonItem(chain);
        OnChainSelected(chain);
    }

    /// <summary>Updates all that depends on what is unclaimed: the tabs' red dots and the count.</summary>
    public virtual void RefreshRed()
    {
        foreach (var (tab, button) in Tabs)
            button.SetPip(FindCanUnlockObj(tab) is not null);
        int unGetItemNum = chainTypeDate.Values.SelectMany(static chains => chains).SelectMany(BookChains.Members).Count(IsUnclaimed);
        bool isExplained = unGetItemNum == 0 || LocalRecorder.Instance.GetDiscoverRewardTipState();
        unGetItemAreaBtn.SetText(isExplained ? unGetItemNum.ToThousandthString() : LocalizedText.Get("Script/IllustratedBook"));
        unGetItemAreaBtn.SetColor(unGetItemNum > 0 ? KitButtonColor.Blue : KitButtonColor.Grey);
    }

    /// <summary>The representatives of all chains that the book lists.</summary>
    protected abstract IEnumerable<MatchObjectDefinition> ReadChains();

    protected virtual void DrawTab(TabType tab)
    {
        (currentTabType, SelectedChain) = (tab, null);
        m_labelTabType.Text = TitleOf(tab);
        foreach (var (other, button) in Tabs)
            button.SetState(other == tab);
        var chains = ChainsOf(tab);
        rightCommonItems.Clear();
        leftContainer.SetActive(tab != TabType.Task);
        rightCommonContainer.SetActive(chains.Count > 0);
        leftItems.Fill<ScrollItem_ItemDiscoveredChain>(ChainCell, chains.Count, (cell, i) => cell.SetInfo(this, chains[i]));
        if (chains.Count == 0 && tab != TabType.Task)
            emptyNotice.Show(LocalizedText.Get("OtherSystem/Discovery/Empty"));
        else
            emptyNotice.Hide();
    }

    protected virtual void OnChainSelected(MatchObjectDefinition chain) { }

    /// <summary>Takes an item off a book's list of unpaid discoveries.</summary>
    /// <returns>Whether its reward is due.</returns>
    protected static bool TakeUnpaid(List<MatchObjectDefinition> unpaid, MatchObjectDefinition item)
    {
        if (unpaid.RemoveAll(listed => listed == item) == 0)
            return false;
        PremiumShopSystem.Instance.RefreshShowMainPanelTip();
        if (!LocalRecorder.Instance.GetDiscoverRewardTipState())
            LocalRecorder.Instance.SetDiscoverRewardTipState(true);
        HUD_Button_Discovery.Instance?.RefreshDiscoveryPipCount();
        return true;
    }

    /// <summary>An item was unlocked: its chain's cell, the red dots and the count follow.</summary>
    protected void UpdateUnGetItemDate(MatchObjectDefinition item)
    {
        CellOf(item)?.RefreshSubPageItem();
        Hud?.RefreshDiscoveryRed();
        RefreshRed();
    }

    private static TabType TabOf(MatchObjectDefinition item) =>
        BookChains.SearchChianType(item) switch
        {
            ChainType.Resources => TabType.Resources,
            ChainType.Building => TabType.Building,
            ChainType.Elf => TabType.Elf,
            ChainType.Goods => TabType.Goods,
            _ => TabType.None,
        };

    private static string TitleOf(TabType tab) =>
        tab switch
        {
            TabType.Task => LocalizedText.Get("OtherSystem/Discovery/Kind/Task"),
            TabType.Resources => LocalizedText.Get("OtherSystem/Discovery/Kind/Resource"),
            TabType.Building => LocalizedText.Get("OtherSystem/Discovery/Kind/Building"),
            TabType.Elf => LocalizedText.Get("OtherSystem/Discovery/Kind/Elf"),
            _ => LocalizedText.Get("OtherSystem/Discovery/Kind/Sundries"),
        };

    private List<MatchObjectDefinition> ChainsOf(TabType tab) => chainTypeDate.GetValueOrDefault(tab) ?? [];

    private ScrollItem_ItemDiscoveredChain? CellOf(MatchObjectDefinition item) =>
        leftItems.Shown<ScrollItem_ItemDiscoveredChain>().FirstOrDefault(cell => cell.m_def.ChainObj == item.ChainObj);

    private void InitChainTypeData()
    {
        chainTypeDate.Clear();
        foreach (var chains in ReadChains().GroupBy(TabOf))
            chainTypeDate[chains.Key] = [.. chains.OrderBy(static chain => chain.order_Chain)];
    }

    private void RefreshRightCommonItem(MatchObjectDefinition chain)
    {
        var members = chain.ChainObj!.Chain.TakeWhile(static member => member is not null).ToList();
        if (members.Count < chain.ChainObj.ChainSize)
            MyDebug.LogErrorSp($"Chain has null!{chain.Code}:{members.Count}");
        m_labelChain.Text = chain.ChainName;
        rightCommonItems.Fill<ScrollItem_ItemDiscovered>(ItemCell, members.Count, (cell, i) =>
            cell.SetInfo(this, members[i]!, hideArrow: i == members.Count - 1 || (i + 1) % rightCommonItems.ItemsPerLine == 0)
        );
    }

    private void SelectSpecialItem(MatchObjectDefinition item, bool needRefresh)
    {
        if (CellOf(item) is not { } cell)
            return;
        SelectChain(cell.m_def);
        if (needRefresh)
            leftItems.SpringTo(cell, LeftSpring);
        if (rightCommonItems.Shown<ScrollItem_ItemDiscovered>().FirstOrDefault(card => card.m_def == item) is { } shown)
            rightCommonItems.SpringTo(shown, RightSpring);
    }
}
