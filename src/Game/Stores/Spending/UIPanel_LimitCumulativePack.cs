namespace Zuvivi.Stores;

/// <summary>Sells the pack with three bonuses, and pays the bonuses.</summary>
public sealed class UIPanel_LimitCumulativePack : OfferPackPanel
{
    private static readonly Color usualColor = Color.FromBytes(138, 44, 39);
    private static readonly Color soldOutColor = Color.FromBytes(255, 13, 0);

    [Authored]
    private Label desc { get; set; } = null!;

    [Authored]
    private Label leftBuyTime { get; set; } = null!;

    [Authored]
    private Label percent { get; set; } = null!;

    [Authored]
    private KitBar slider { get; set; } = null!;

    [Authored]
    private List<KitCell> rightIcons { get; set; } = [];

    [Authored]
    private List<KitButton> rightBtnList { get; set; } = [];

    private static LimitCumulativeManager Offer => LimitCumulativeManager.Instance;

    protected override event Action? Changed
    {
        add => Offer.OnChangePack += value;
        remove => Offer.OnChangePack -= value;
    }

    protected override DateTime? Fill()
    {
        if (!Offer.IsOpen || Offer.Config is not { } config)
            return null;
        int left = LimitCumulativeManager.GetLeftTimes();
        ShowPack("UI/LimitCumulativeConfig/Title", OfferSave.Goods(config.rewards), Offer.GetPack());
        btn_Buy.Button.SetInteractable(left > 0);
        if (left == 0)
            btn_Buy.ShowText("****");
        desc.Text = LocalizedText.Get("UI/ThreeChooseOneConfig/Tip1");
        percent.Text = NumberText.PercentFrom(config.percent);
        leftBuyTime.Text = NumberText.Of(
            $"{LocalizedText.Get("UI/ThreeChooseOneConfig/Tip2")} {left} / {LimitCumulativeManager.MostPurchases}"
        );
        leftBuyTime.Color = left > 0 ? usualColor : soldOutColor;
        slider.Show(LimitCumulativeManager.MostPurchases - left, LimitCumulativeManager.MostPurchases, false);
        ShowBonuses();
        return Offer.GetCurrentPackEndTime();
    }

    protected override void ClickBuyButton() => Billing.TryMakePurchase(Offer.GetPack());

    private void ShowBonuses()
    {
        var (bonuses, claimed) = (Offer.Bonuses, LimitCumulativeManager.GetRightRewardClaimList());
        foreach (var (i, cell) in rightIcons.Index())
        {
            var state =
                i >= LimitCumulativeManager.buyTimes ? KitCellState.Locked
                : claimed.Contains(i) ? KitCellState.Claimed
                : KitCellState.Ready;
            cell.Object.SetActive(i < bonuses.Count);
            rightBtnList[i].Object.SetActive(i < bonuses.Count && state == KitCellState.Ready);
            if (i >= bonuses.Count)
                continue;
            cell.Show(bonuses[i].name!, bonuses[i].num, state);
            rightBtnList[i].SetText(LocalizedText.Get("Script/RV_Progess_ClaimButton"));
            rightBtnList[i].SetClick(() => Offer.Claim(i));
        }
    }
}
