namespace Zuvivi.Hud;

public sealed partial class InLevel_UIEventHandler
{
    public static void ShowTimedBundle(BundleData? bundle)
    {
        if (bundle is not null)
            UIManager.Show(new UIPanelData_TimedBundle(bundle), UILayer.Popup);
    }
}
