namespace Zuvivi.Stores;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class UI_GiftCenter_ActivityDiamondStore
{
    public static bool CanOffer(int cost) => Currencies.CanAfford(CurrencyID.Premium, cost);
}
