namespace Zuvivi.Shop;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class Component_PremiumMenuScrollItem_DailyFree
{
    public void SetSoldOutAndUpdateInfo()
    {
        promo.SetActive(false);
        soldOut.SetActive(true);
        button.SetInteractable(false);
    }
}
