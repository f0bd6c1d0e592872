namespace Zuvivi.Offers;

/// <summary>Offers the bundle of a chest whose countdown is running.</summary>
public sealed class UIPanelData_TimedBundle(BundleData bundleData) : ModalDialogDefinition("UIPanel_TimedBundle")
{
    public BundleData bundleData { get; } = bundleData;
}
