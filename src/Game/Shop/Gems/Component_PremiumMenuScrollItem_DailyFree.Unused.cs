namespace Zuvivi.Shop;

// The game itself doesn't call these.
public sealed partial class Component_PremiumMenuScrollItem_DailyFree
{
    public void SetSoldOutAndUpdateInfo()
    {
        promo.SetActive(false);
        soldOut.SetActive(true);
        button.SetInteractable(false);
    }
}
