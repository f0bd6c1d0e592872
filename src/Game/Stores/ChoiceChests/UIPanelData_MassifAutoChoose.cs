namespace Zuvivi.Stores;

/// <summary>Opens the offer of a choice chest.</summary>
public sealed class UIPanelData_MassifAutoChoose(string chestGroup, DrawnObject owner) : ModalDialogDefinition(Panel)
{
    [Names(ContentKind.Panel)]
    public const string Panel = "UIPanel_MassifAutoChoose";

    public string chestGroup { get; } = chestGroup;

    public DrawnObject owner { get; } = owner;
}
