namespace Zuvivi.Ads;

/// <summary>The offer of a flying thing.</summary>
[Pending]
public sealed partial class UIPanelData_FlyAD(DrawnObject item) : ModalDialogDefinition
{
    public DrawnObject Item { get; } = item;
}
