namespace Zuvivi.Hud;

// None of these decides anything: they ask the table of the HUD's buttons, or the feature that an icon belongs to.
public sealed partial class UIPanel_MainPanel
{
    public static void ShowOrHideFriendBtn() => HudButtons.Find("Btn_Friends").Refresh();

    public static void RefreshGiftBtn() => PackManager.ShowOrHideBtn();
}
