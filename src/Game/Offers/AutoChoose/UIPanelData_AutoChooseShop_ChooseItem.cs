namespace Zuvivi.Offers;

/// <summary>Opens the catalogue of nests for one of the two selections.</summary>
public sealed class UIPanelData_AutoChooseShop_ChooseItem(AutoChooseShopSystem.ShopPopupUIType type)
    : ModalDialogDefinition("UIPanel_AutoChooseShop_ChooseItem")
{
    public AutoChooseShopSystem.ShopPopupUIType shopPopupUIType { get; } = type;
}
