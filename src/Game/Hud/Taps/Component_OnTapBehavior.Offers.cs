namespace Zuvivi.Hud;

// Chests that belong to an offer: most are opened by whoever sells them.
public sealed partial class Component_OnTapBehavior
{
    private const string StarterPack = "starter_pack";
    private const string StarterPackBundle = "starter_pack_bundle";
    private const string ExpiredStarterPackBundle = "starter_pack_expired_bundle";

    public void CustomCall_ProgressionDupeDialogOpen() =>
        QVProgressionDupeController.Instance.CustomCall_ProgressionDupeDialogOpen(m_owner);

    public void CustomCall_ProgressionDupePurchasedTap() =>
        QVProgressionDupeController.Instance.CustomCall_ProgressionDupePurchasedTap(m_owner);

    public void CustomCall_TimeChestOpen() => TimeChestManager.TimeChestOpen(m_owner);

    public void CustomCall_MassifAutoChooseChest() => MassifAutoChooseManager.Instance.TapBoxToOpenPanel(m_owner);

    public void CustomCall_TapCardBox() => CardManager.Instance.TryDrawCard(m_owner);

    public void CustomCall_GiftChestOrbTapped()
    {
        if (m_owner.Get<Element_GiftChestOrb>() is { } orb)
            orb.Event_ChestClicked();
        else
            Session.Log.Error("CustomCall_DeluxeChestTapped No DeluxeNewbieChest Found !");
    }

    public void CustomCall_FlyADTapped()
    {
        UIManager.Instance?.OpenUIPanel(new UIPanelData_FlyAD(m_owner), UILayer.Popup);
        QVAnalyticsHelper.FlyADEvent_OpenUIPanel();
    }

    /// <summary>The offer that an alarm clock brings is shown by the HUD, which has none.</summary>
    public void CustomCall_OnTapAlarmBonus() { }

    public void CustomCall_StarterPackGoldChestOpen()
    {
        using var save = QVSaveLoad.Together();
        if (m_owner.CustomLootBundle.HasLoot)
        {
            // The vault among the loot looks for its timer when it is created.
            PersistencyService.Instance.SetInt(StarterPackBundle, 1);
            BundleService.Instance.StartBundleTimer(StarterPackBundle, listen: true);
            DropOntoCells(null);
            if (m_owner.CustomLootBundle.HasLoot)
                DropIntoLootOrbs(null);
        }
        m_owner.DestroyDrawnObject(DeathReasonID.Tapped);
        QVAnalyticsHelper.SendStoreFunnelIAPEvent(
            StarterPack,
            TQConsts.STORE_FUNNEL_EVENT_TYPE__STARTER_PACK_CLICKED,
            PremiumCurrencyPackDefinition.GetStarterPackDefinition(),
            "camp"
        );
    }

    public bool CustomCall_StarterPackDialogOpen() => OpenBundle(StarterPackBundle, ShopSaveManager.DidPurchaseStarterPack);

    public bool CustomCall_TimedBundleDialogOpen()
    {
        string id = m_owner.GetTemplateName.ToLowerInvariant();
        return OpenBundle(id, ShopSaveManager.HasPurchasedTimedBundleChest(id));
    }

    private bool OpenBundle(string id, bool isBought)
    {
        if (isBought)
        {
            GiveBundle(id);
            return true;
        }
        if (TimerService.Instance.GetTimer(id) is { Status: not EnumTimerStatus.EXPIRED } timer)
        {
            bool isStarterPack = id == StarterPackBundle;
            // Left selected, the chest would take the next click only to be deselected.
            m_owner.Deselect();
            InLevel_UIEventHandler.ShowTimedBundle(BundleService.Instance.GetBundle(id));
            if (isStarterPack)
            {
                QVAnalyticsHelper.SendStoreFunnelIAPEvent(
                    StarterPack,
                    TQConsts.STORE_FUNNEL_EVENT_TYPE__ITEM_CLICKED,
                    PremiumCurrencyPackDefinition.GetStarterPackDefinition(),
                    "camp"
                );
                QVAnalyticsHelper.SendStoreFunnelIAPEvent(
                    StarterPack,
                    TQConsts.STORE_FUNNEL_EVENT_TYPE__STORE_OPEN,
                    PremiumCurrencyPackDefinition.GetStarterPackDefinition(),
                    "camp"
                );
            }
            QVAnalyticsHelper.SendTimedBundleEvent(
                isStarterPack ? StarterPack : "timed_bundle",
                "click",
                isStarterPack ? StarterPack : id,
                timer.RemainingTime
            );
            return false;
        }
        // Too late to buy: a smaller present is left in it.
        var own = m_owner.CustomLootBundle;
        own.Clear();
        foreach (var item in BundleService.Instance.GetBundle(ExpiredStarterPackBundle)?.BundleItems ?? [])
            if (item is { Type: BundleItemType.IN_GAME_ITEM, BundleItemID: { } thing })
                own.AddLoot(thing, Math.Max(1, item.Amount));
        DropIntoLootOrbs(null);
        m_owner.DestroyDrawnObject(DeathReasonID.Tapped);
        return true;
    }

    private void GiveBundle(string id)
    {
        // What was paid for must not be lost with the chest.
        if (BundleService.Instance.GetBundle(id) is not { } bundle)
        {
            GuiManager.ErrorMessage("There is no bundle of the id " + id);
            return;
        }
        using var save = QVSaveLoad.Together();
        BundleService.Instance.CreateLootContentsFromBundle(bundle, m_owner);
        DropIntoLootOrbs(null);
        foreach (var item in bundle.BundleItems)
        {
            var currency = item.Type switch
            {
                BundleItemType.GEM => CurrencyID.Premium,
                BundleItemType.STONE => CurrencyID.Stone,
                BundleItemType.COIN => CurrencyID.Emblems,
                _ => CurrencyID.NONE,
            };
            // A full storage must not swallow what was paid for.
            if (currency == CurrencyID.Premium)
                Currencies.UpdateCurrencyAmount(currency, item.Amount, "OpenDialogForTimedBundleOrStarterPack");
            else if (currency != CurrencyID.NONE)
                Currencies.UpdateCurrencyAmount_CanBiggerThanCapacity(currency, item.Amount, "OpenDialogForTimedBundleOrStarterPack");
        }
        GameActionHandler.RegisterAction_DailyTask(GameActionTypeID.OpenChest, m_owner, 1);
        m_owner.DestroyDrawnObject(DeathReasonID.Tapped);
    }
}
