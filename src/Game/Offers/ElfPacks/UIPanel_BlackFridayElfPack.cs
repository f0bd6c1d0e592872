namespace Zuvivi.Offers;

/// <summary>Sells the ladder's next pack, or tells when the next ladder comes.</summary>
public sealed class UIPanel_BlackFridayElfPack : OfferPackPanel
{
    [Authored]
    private Label iconLabel { get; set; } = null!;

    [Authored]
    private SceneObject mid_main { get; set; } = null!;

    [Authored]
    private SceneObject mid_notice { get; set; } = null!;

    [Authored]
    private Label noticeLabel { get; set; } = null!;

    private static ElvesCyclePackManager Offer => ElvesCyclePackManager.Instance;

    protected override event Action? Changed
    {
        add => Offer.OnChangePack += value;
        remove => Offer.OnChangePack -= value;
    }

    public override void OnShowBegin()
    {
        Offer.FollowCycle();
        base.OnShowBegin();
    }

    protected override DateTime? Fill()
    {
        if (!Offer.IsECPOpen)
            return null;
        bool isSoldOut = Offer.CheckIfHasPurchase();
        mid_main.SetActive(!isSoldOut);
        mid_notice.SetActive(isSoldOut);
        noticeLabel.Text = LocalizedText.Get("UI/BlackFriday/Pack_1");
        title.Text = LocalizedText.Get("UI/BlackFriday/CircularPack_4");
        var (index, level) = (Offer.GetCurrentPackIndex(), ElvesCyclePackManager.GetCurrentLevel());
        if (!isSoldOut && Offer.GetContent(index, level) is { } content)
        {
            ShowPack(content.titleText ?? "", Offer.GetPackReward(index, level), Offer.GetPack(index, level));
            iconLabel.Text = NumberText.Percent(content.percent);
        }
        return Offer.CycleEnd;
    }

    protected override void TimeIsUp() => OnShowBegin();

    protected override void ClickBuyButton() => Offer.BuyCurrentPack();
}
