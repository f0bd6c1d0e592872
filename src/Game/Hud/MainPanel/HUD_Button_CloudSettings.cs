namespace Zuvivi.Hud;

/// <summary>The HUD's cloud icon, which shows while there is no copy outside this computer.</summary>
public static class HUD_Button_CloudSettings
{
    public static void RefreshVisualState() => CommonUISystem.Instance?.mainPanel.OrNone()?.SetNetworkState(false, IsCopying);

    private static bool IsCopying => !RestoreUtils.HasAccounts || NorvikSdk.GetCopyFolder().Length > 0 && NorvikSdk.GetCopyProblem().Length == 0;
}
