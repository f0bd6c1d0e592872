namespace Zuvivi.Offers;

/// <summary>Base of the two elf offers, which nothing opens at present.</summary>
public abstract class ElvesOfferPanel : PopupUIBase
{
    // These offers don't run out.
    private static readonly DateTime endTime = new(9999, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    private float timer;

    [Authored]
    protected Label countDownLabel { get; set; } = null!;

    [Authored]
    private Label title { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Normal);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public override void OnShowBegin()
    {
        timer = 1;
        ShowTitle(LocalizedText.Get("Dialogs/DailyPack_MysteryOffer_Title"));
    }

    protected static void Buy(PremiumCurrencyPackDefinition? pack)
    {
        if (pack is null || !Billing.Ready)
            return;
        Billing.Funnel(TQConsts.STORE_TYPE__IAP, TQConsts.STORE_FUNNEL_EVENT_TYPE__ITEM_CLICKED, pack, Billing.FunnelScreen);
        Billing.TryMakePurchase(pack);
    }

    /// <summary>A pack's bundle items; unknown ones are reported, and the cells pass over them.</summary>
    protected static List<GiftReward> ItemsOf(PremiumCurrencyPackDefinition pack)
    {
        foreach (var item in pack.BundleItems.Where(item => MatchObjectDefinition.GetDefinition(item.BundleItemID) is null))
            Session.Log.Error("MatchObjectDefinition中无法找到该bundleItemID：" + item.BundleItemID);
        return pack.Contents;
    }

    protected void ShowTitle(string text) => title.Text = text;

    protected override void OnFrame()
    {
        timer += Session.Clock.UnscaledFrameTime;
        if (timer < 1 || !countDownLabel.Object.ActiveInHierarchy)
            return;
        timer = 0;
        countDownLabel.Text = UIUtil.GetFormatTime_BySecond_ThreeUnit(endTime - TimeUtils.UtcNow).SpaceUnits();
    }
}
