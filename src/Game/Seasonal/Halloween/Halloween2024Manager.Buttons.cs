namespace Zuvivi.Seasonal;

// The two HUD buttons and their panels.
public sealed partial class Halloween2024Manager
{
    private readonly HudIcon packIcon = new("Icon_Halloween2024Pack", HudRow.Offers, OpenPanel_Pack);
    private readonly HudIcon activityIcon = new("Icon_Halloween2024Activity", HudRow.Offers, OpenPanel_Activity);

    public static void OpenPanel_Pack() => UIManager.Instance?.OpenUIPanel("UIPanel_HalloweenPack2024");

    public static void OpenPanel_Activity() => UIManager.Instance?.OpenUIPanel("UIPanel_HalloweenActivity2024");

    public static void OpenPanel_Task() => UIManager.Instance?.OpenUIPanel("UIPanel_HalloweenTask2024");

    public static void OpenPanel_GetHammer() => UIManager.Instance?.OpenUIPanel("UIPanel_HalloweenGetHammer");

    private void RefreshButtons()
    {
        bool isShown = isInit && IsOpen();
        packIcon.Show(isShown)?.CountDown(GetEndTimeStr());
        if (activityIcon.Show(isShown) is null)
            return;
        activityIcon.CountDown(GetEndTimeStr());
        activityIcon.SetPip(Task_GetIconPipState() || GetHammerAmount() > 0);
    }
}
