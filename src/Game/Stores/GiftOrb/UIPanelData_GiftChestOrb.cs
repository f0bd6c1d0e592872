namespace Zuvivi.Stores;

/// <summary>Opens the offer of a gift bubble.</summary>
public sealed class UIPanelData_GiftChestOrb(string guid, DrawnObject chestObj) : ModalDialogDefinition(Panel)
{
    [Names(ContentKind.Panel)]
    public const string Panel = "UIPanel_GiftChestOrb";

    public string guid { get; } = guid;

    public DrawnObject chestObj { get; } = chestObj;
}
