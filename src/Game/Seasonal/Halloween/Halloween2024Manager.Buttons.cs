namespace Zuvivi.Seasonal;

// The two HUD buttons and their panels.
public sealed partial class Halloween2024Manager
{
    [Names(ContentKind.Template)] private const string PackIcon = "Icon_Halloween2024Pack";
    [Names(ContentKind.Template)] private const string ActivityIcon = "Icon_Halloween2024Activity";

    private Common_IconBtn? iconPack, iconTask;

    public static void OpenPanel_Pack() => UIManager.Instance?.OpenUIPanel("UIPanel_HalloweenPack2024");

    public static void OpenPanel_Activity() => UIManager.Instance?.OpenUIPanel("UIPanel_HalloweenActivity2024");

    public static void OpenPanel_Task() => UIManager.Instance?.OpenUIPanel("UIPanel_HalloweenTask2024");

    public static void OpenPanel_GetHammer() => UIManager.Instance?.OpenUIPanel("UIPanel_HalloweenGetHammer");

    private static Common_IconBtn CreateButton(string template, Grid grid, Action click)
    {
        var button = UIPoolManager.Instance!.Spawn(template, grid.Object, false)!.Get<Common_IconBtn>()!;
        button.SetInfo(false, "", -1, click);
        return button;
    }

    private void RefreshButtons()
    {
        bool isShown = isInit && Game.InAHomeArea && IsOpen();
        if (!isShown && !iconPack.Exists() || CommonUISystem.Instance?.mainPanel.OrNone()?.rightTopContainerGrid_InHome_01 is not { } grid)
            return;
        iconPack = iconPack.OrNone() ?? CreateButton(PackIcon, grid, OpenPanel_Pack);
        iconTask = iconTask.OrNone() ?? CreateButton(ActivityIcon, grid, OpenPanel_Activity);
        if (isShown)
        {
            string left = GetEndTimeStr();
            iconPack.SetInfo(false, left, -1, null);
            iconTask.SetInfo(false, left, -1, null);
            iconTask.SetPipState(Task_GetIconPipState() || GetHammerAmount() > 0);
        }
        if (iconPack.Object.Active == isShown)
            return;
        iconPack.Object.SetActive(isShown);
        iconTask.Object.SetActive(isShown);
        grid.Reposition();
    }
}
