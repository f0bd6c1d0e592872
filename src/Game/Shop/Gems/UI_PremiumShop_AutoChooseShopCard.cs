namespace Zuvivi.Shop;

/// <summary>A card that leads to the auto-choose shop. The gem shop never makes it.</summary>
public sealed class UI_PremiumShop_AutoChooseShopCard : UIBase
{
    [Authored]
    public void OnClickBtn() => UIManager.Instance?.OpenUIPanel("UIPanel_AutoChooseShop", UILayer.Popup);
}
