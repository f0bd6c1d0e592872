namespace Zuvivi.Offers;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class AutoChooseShopSystem
{
    public void RefreshShopData() => GetTotalShowItemData();

    public void ResetSelectedItemData()
    {
        selectedItemDict_AutoChooseShop.Clear();
        selectedItemDict_ElvesOfferPack.Clear();
    }
}
