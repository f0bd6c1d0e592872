namespace Zuvivi.Seasonal;

/// <summary>A ticket pack in the gift center. Its tickets are granted by <see cref="MysteryBoxMgr.OnPaySuccess"/>.</summary>
public sealed class UI_GiftCenter_MysteryBoxCard : Component
{
    private PremiumCurrencyPackDefinition curPackDef = null!;
    private Widget flyEndPos = null!;
    private Action refreshPage = null!;

    [Authored]
    private Grid cellGrid { get; set; } = null!;

    [Authored]
    private CommonCard_WithDefaultSp[] cells { get; set; } = [];

    [Authored]
    private Label cardName { get; set; } = null!;

    [Authored]
    private Label salePercent { get; set; } = null!;

    [Authored]
    private Label remained { get; set; } = null!;

    [Authored]
    private PackPriceButton mainBtn { get; set; } = null!;

    [Authored]
    private Label soldOut { get; set; } = null!;

    [Authored]
    private UI_SpriteAnimController animCtrl { get; set; } = null!;

    /// <param name="bought">Refreshes the page: limited packs share their count.</param>
    public void SetInfo(PremiumCurrencyPackDefinition pack, Widget flyTarget, Action bought)
    {
        (curPackDef, flyEndPos, refreshPage) = (pack, flyTarget, bought);
        Refresh();
    }

    public void Refresh()
    {
        var goods = PackUtil.WithGems(curPackDef.GiftRewards, curPackDef.NumberOfGems);
        foreach (var (index, cell) in cells.Index())
            cell.Object.SetActive(index < goods.Count);
        foreach (var (cell, gift) in cells.Zip(goods))
            ShowGift(cell, gift);
        cellGrid.Reposition();
        cardName.Text = LocalizedText.Get(curPackDef.PackTitle);
        salePercent.Text = NumberText.Percent($"{curPackDef.PackWorth}");
        salePercent.Object.Parent!.SetActive(curPackDef.PackWorth >= 1);

        int limit = curPackDef.PackLimit;
        int left = limit - MysteryBoxMgr.Instance.GetQuotaPackBuyTimes();
        bool isSoldOut = limit >= 1 && left < 1;
        remained.Text = string.Format(null, LanguageConsts.Direct.Quota_0, left.ToThousandthString(), limit.ToThousandthString());
        remained.Object.Parent!.SetActive(limit >= 1 && !isSoldOut);
        soldOut.Text = isSoldOut ? LanguageConsts.Direct.SellOut : "";
        mainBtn.Object.SetActive(!isSoldOut);
        mainBtn.Show(curPackDef);
        mainBtn.Button.SetClick(TryBuyPack);
        animCtrl.Object.SetActive(false);
    }

    public void TryBuyPack() => Billing.TryMakePurchase(curPackDef, OnThisPaySuccess);

    protected override void OnDisabled() => animCtrl.TrySetActive(false);

    // Tickets are no item, so they have only a picture.
    private static void ShowGift(CommonCard_WithDefaultSp cell, GiftReward gift)
    {
        if (gift.name == MysteryBoxMgr.TicketTemplateName)
            cell.SetDefaultSprite(gift.name, gift.num);
        else
            cell.SetInfo(gift.name!, (long)gift.num);
    }

    private void OnThisPaySuccess(PremiumCurrencyPackDefinition pack)
    {
        if (!this.Exists() || !Object.ActiveInHierarchy || pack.SaveID != curPackDef.SaveID)
            return;
        refreshPage();
        animCtrl.Object.SetActive(true);
        animCtrl.DoAnim_UI_Fly(cells[0].Get<Widget>()!, flyEndPos, () => animCtrl.Object.SetActive(false));
    }
}
