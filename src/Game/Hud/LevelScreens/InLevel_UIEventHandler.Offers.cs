namespace Zuvivi.Hud;

public sealed partial class InLevel_UIEventHandler
{
    [Pending] public static void ShowTimedBundle(BundleData? bundle) { }
}
