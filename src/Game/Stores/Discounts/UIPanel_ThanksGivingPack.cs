namespace Zuvivi.Stores;

/// <summary>Sells the next pack of Thanksgiving, and closes after the last.</summary>
public sealed class UIPanel_ThanksGivingPack : OfferPackPanel
{
    private static ThanksGivingManager Offer => ThanksGivingManager.Instance;

    public override void OnShowBegin()
    {
        Offer.OnChangePack -= Redraw;
        Offer.OnChangePack += Redraw;
        Redraw();
    }

    public override void OnHideBegin() => Offer.OnChangePack -= Redraw;

    protected override DateTime? Fill()
    {
        int level = ThanksGivingManager.GetCurrentLevel();
        if (!Offer.IsTGOpen || Offer.GetReward(level) is not { } entry)
            return null;
        ShowPack(entry.titleText ?? "", GameUtil.GetGiftRewards(entry.rewardStr), Offer.GetPack(level));
        return Offer.Config!.End;
    }

    protected override void ClickBuyButton() => Billing.TryMakePurchase(Offer.GetPack(ThanksGivingManager.GetCurrentLevel()));
}
