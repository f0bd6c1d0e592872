namespace Zuvivi.Offers;

/// <summary>Sells the Christmas pack, and closes once it is bought.</summary>
public sealed class UIPanel_ChristmasPack : OfferPackPanel
{
    private static ChristmasPackManager Offer => ChristmasPackManager.Instance;

    protected override event Action? Changed
    {
        add => Offer.AfterPaySuccess += value;
        remove => Offer.AfterPaySuccess -= value;
    }

    protected override DateTime? Fill()
    {
        if (Offer.Config is not { IsOpen: true, item.Length: > 0 } config || ChristmasPackManager.GetHasBuyPack())
            return null;
        ShowPack("UI/Christmas/Pack", GameUtil.GetGiftRewards(config.item), Offer.GetPack());
        return config.End;
    }

    protected override void ClickBuyButton()
    {
        if (!ChristmasPackManager.GetHasBuyPack())
            Billing.TryMakePurchase(Offer.GetPack());
    }
}
