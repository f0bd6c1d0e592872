namespace Zuvivi.Offers;

// The game itself doesn't call these.
public sealed partial class AutoChooseShopSystem
{
    public void RefreshShopData() => GetTotalShowItemData();

    public void ResetSelectedItemData()
    {
        selectedItemDict_AutoChooseShop.Clear();
        selectedItemDict_ElvesOfferPack.Clear();
    }
}
