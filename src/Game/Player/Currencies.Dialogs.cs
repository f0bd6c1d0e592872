namespace Zuvivi.Player;

// What the player is asked and told when something can't be paid.
public static partial class Currencies
{
    [Pending]
    public static void ShowNotEnoughPremiumCurrency(bool openUberShopAfterComplete, bool openCRMOfferAfterComplete, Action? confirmCB)
    {
    }

    [Pending]
    public static void ShowNotEnoughEnergyDialog(int energyNeeded)
    {
    }
}
