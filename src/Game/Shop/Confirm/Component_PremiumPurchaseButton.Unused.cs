namespace Zuvivi.Shop;

// The game itself doesn't call these.
public sealed partial class Component_PremiumPurchaseButton
{
    public static void Event_RefillEnergyTapped()
    {
        if (!Currencies.IsFull(CurrencyID.Energy))
            Currencies.ShowRefillEnergyDialog();
    }
}
