namespace Zuvivi.Shop;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class Component_PremiumPurchaseButton
{
    public static void Event_RefillEnergyTapped()
    {
        if (!Currencies.IsFull(CurrencyID.Energy))
            Currencies.ShowRefillEnergyDialog();
    }
}
