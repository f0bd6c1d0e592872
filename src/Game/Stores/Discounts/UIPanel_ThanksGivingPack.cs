namespace Zuvivi.Stores;

/// <summary>Sells the next pack of Thanksgiving, and closes after the last.</summary>
public sealed class UIPanel_ThanksGivingPack : OfferPackPanel
{
    private static ThanksGivingManager Offer => ThanksGivingManager.Instance;

    protected override event Action? Changed
    {
        add => Offer.OnChangePack += value;
        remove => Offer.OnChangePack -= value;
    }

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
