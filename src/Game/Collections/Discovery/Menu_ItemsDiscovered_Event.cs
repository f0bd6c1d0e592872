namespace Zuvivi.Collections;

/// <summary>The collection book inside an event level: the chains on its map, with the event's own states.</summary>
public sealed class Menu_ItemsDiscovered_Event : DiscoveryBook
{
    [Names(ContentKind.Panel)]
    public const string Panel = "Discovery/UIPanel_Discovery_Event";
    public const int CoinsPerUnlock = 1;

    [Names(ContentKind.Item)]
    private const string OverflowCoin = "Magic_Coin_Overflow";

    /// <summary>The items discovered in the event whose coin has not been paid yet.</summary>
    public static List<MatchObjectDefinition> NewDiscoveryList => Session.Of<State>().Unpaid;

    public override bool PaysGems => false;

    protected override IEnumerable<(TabType, UI_SubTab)> Tabs =>
        [(TabType.Resources, resourceBtn), (TabType.Elf, elfBtn), (TabType.Goods, goodsBtn)];

    protected override TabType FirstTab => TabType.Goods;

    public static void AddToNewDiscoveryList(MatchObjectDefinition definition)
    {
        if (!definition.HasChain)
            return;
        NewDiscoveryList.Add(definition);
        HUD_Button_Discovery.Instance?.RefreshDiscoveryPipCount();
    }

    public override DiscoveryItemStateID StateOf(MatchObjectDefinition item)
    {
        var states = DiscoveryManager.EventStatesOf(item);
        states.TryAdd(item.TemplateName, DiscoveryItemStateID.Undiscovered);
        return states[item.TemplateName];
    }

    public override void InitPanel()
    {
        base.InitPanel();
        DiscoveryManager.menuItemsDiscovered_Event ??= this;
    }

    public override void OnShowBegin()
    {
        base.OnShowBegin();
        Hud?.SetCoinBtnDepth(true, inGemsPlace: true);
    }

    public override void OnHideEnd()
    {
        base.OnHideEnd();
        Hud?.SetCoinBtnDepth(false);
    }

    public override bool TryUnlock(ScrollItem_ItemDiscovered card)
    {
        if (!Game.InAnEventArea)
            return false;
        var item = card.m_def;
        using (QVSaveLoad.Together())
        {
            DiscoveryManager.SetDiscoveryState(item, DiscoveryItemStateID.Discovered);
            EventRecorder.SetEventDiscoveryData(KXEventManager.GetCurrentEventNameInLevel());
            if (TakeUnpaid(NewDiscoveryList, item))
                PayCoin(card.Object, Hud!.Bar_Coins!.m_iconSprite!.Object);
        }
        UpdateUnGetItemDate(item);
        QVAnalyticsHelper.DiscoveryEventCollectReward(DiscoveryManager.currentEventName, item.TemplateName);
        return true;
    }

    protected override IEnumerable<MatchObjectDefinition> ReadChains() =>
        DiscoveryManager
            .defList.Select(static item => BookChains.Representative(item.ChainObj))
            .OfType<MatchObjectDefinition>()
            .Distinct()
            .Where(BookChains.HasEventTab);

    private void PayCoin(SceneObject card, SceneObject coinIcon)
    {
        int remainder = Currencies.UpdateCurrencyAmount(CurrencyID.Emblems, CoinsPerUnlock, "discover_event_triggerUnlock");
        if (remainder > 0)
            Globals.HandleCurrencyRemainderCreation(GuiManager.GetWorldPositionOfGUI(coinIcon), OverflowCoin, remainder);
        // Once in a long while the coin spins ten times.
        Fly("icon_coin", card, coinIcon, spin: DrawAngle() == 999 ? 3600 : DrawAngle());

        static int DrawAngle() => Session.Random.Next(540, 1080);
    }

    private sealed class State
    {
        public readonly List<MatchObjectDefinition> Unpaid = [];
    }
}
