namespace Zuvivi.Seasonal;

// The HUD icon and where it leads.
public sealed partial class MergeChallengeManager
{
    [Names(ContentKind.Template)] private const string IconTemplate = "Icon_MergeChallenge";

    private bool notYetSendLog = true;

    /// <summary>Made at its first showing, so a closed challenge loads nothing.</summary>
    public Icon_MergeChallenge? IconMergeChallenge { get; private set; }

    /// <returns>Whether the icon shows.</returns>
    public bool UpdateCheckEventState()
    {
        bool isAtHome = Game.InAHomeArea && getConfigComplete;
        if (isAtHome)
            BringUpToDate();
        bool isShown = isAtHome && CheckIfOpen();
        if (isShown)
        {
            if (notYetSendLog)
                QVAnalyticsHelper.MergeChallenge_ShowIcon(currentEventID);
            (notYetSendLog, nextConfig) = (false, FindNextVerson());
        }
        ShowIcon(isShown);
        return isShown;
    }

    public void UpdateIconState() => IconMergeChallenge.OrNone()?.Refresh();

    public void OnClickOpenBtn()
    {
        bool isPause = currentVerson == MergeChallengeOpenVerson.Begin;
        if (!isPause || nextConfig is not null)
            UIManager.Instance!.OpenUIPanel(!isPause && isStartActivity ? UIPanel_MergeChallenge_Main.Panel : UIPanel_MergeChallenge_Begin.Panel);
    }

    private void ShowIcon(bool isShown)
    {
        if (!isShown && !IconMergeChallenge.Exists() || CommonUISystem.Instance?.mainPanel.OrNone()?.leftBotContainerGrid_InHome_01 is not { } grid)
            return;
        if (!IconMergeChallenge.Exists())
        {
            IconMergeChallenge = UIPoolManager.Instance!.Spawn(IconTemplate, grid.Object)!.Get<Icon_MergeChallenge>()!;
            IconMergeChallenge.OnClick(OnClickOpenBtn);
            IconMergeChallenge.Object.SetActive(false);
        }
        var icon = IconMergeChallenge.Object;
        if (icon.Active != isShown)
        {
            icon.SetActive(isShown);
            grid.Reposition();
        }
        if (!isShown)
            return;
        UpdateIconState();
        UIPanel_MainPanel.ShowSaleBadge(icon);
    }
}
