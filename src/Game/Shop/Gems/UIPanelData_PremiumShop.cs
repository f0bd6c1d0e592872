namespace Zuvivi.Shop;

/// <summary>Opens the gem shop.</summary>
public sealed class UIPanelData_PremiumShop(bool centerOnFirstDoubleCard) : ModalDialogDefinition("UIPanel_PremiumShop")
{
    public bool centerOnFirstDoubleCard { get; } = centerOnFirstDoubleCard;
}
