namespace Zuvivi.Ads;

/// <summary>The offer of a kite.</summary>
public sealed class UIPanelData_FlyAD(DrawnObject? drawnObject) : ModalDialogDefinition("UIPanel_FlyAD")
{
    public DrawnObject? drawnObject { get; } = drawnObject;
}
