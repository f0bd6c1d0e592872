namespace Zuvivi.Shop;

/// <summary>Offers the item in a glass case.</summary>
public sealed class UIPanelData_ProgressionDupeOffer(DrawnObject glassCase, string itemInCase)
    : ModalDialogDefinition("UIPanel_ProgressionDupe")
{
    public DrawnObject glassCase { get; } = glassCase;

    public string itemInCase { get; } = itemInCase;
}
