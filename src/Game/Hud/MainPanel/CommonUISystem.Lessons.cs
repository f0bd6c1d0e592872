namespace Zuvivi.Hud;

// The tip window, and the parts of the HUD that lessons reveal.
public sealed partial class CommonUISystem
{
    private const string TipWindow = "UIPanel_TomeTipDialog";

    /// <summary>The window of the tips that the game raises; null before the scene's first tip.</summary>
    public UIPanel_TomeTipDialog? TomeTipWindowComponent { get; private set; }

    public UIPanel_TomeTipDialog GetOrCreateTipWindow()
    {
        if (TomeTipWindowComponent.Exists())
            return TomeTipWindowComponent;
        var window = Resources.Load<SceneObject>(TipWindow)!.Copy(Object);
        window.SetLayerOfTree(Object.Layer);
        return TomeTipWindowComponent = window.Get<UIPanel_TomeTipDialog>()!;
    }

    public static void ShowCurrencyBars()
    {
        if (Instance?.mainPanel.OrNone() is not { } panel)
            return;
        foreach (var bar in new[] { panel.Obj_Bar_Coins, panel.Obj_Bar_Stone, panel.Obj_Bar_Premium })
            bar.TrySetActive(true);
    }

    /// <summary>A lesson that was skipped or aborted leaves its buttons behind all the same.</summary>
    public static void ShowButtonsOfFinishedLessons()
    {
        HudButtons.Refresh();
        RefreshElvesBookPIP();
    }
}
