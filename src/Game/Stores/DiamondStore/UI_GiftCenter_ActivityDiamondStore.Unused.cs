namespace Zuvivi.Stores;

// The game itself doesn't call these.
public sealed partial class UI_GiftCenter_ActivityDiamondStore
{
    public static bool CanOffer(int cost) => Currencies.CanAfford(CurrencyID.Premium, cost);
}
