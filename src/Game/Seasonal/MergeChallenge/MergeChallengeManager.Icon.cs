namespace Zuvivi.Seasonal;

// The HUD icon and where it leads.
public sealed partial class MergeChallengeManager
{
    private readonly HudIcon icon;
    private bool notYetSendLog = true;

    public MergeChallengeManager() => icon = new HudIcon("Icon_MergeChallenge", HudRow.Events, OnClickOpenBtn);

    /// <summary>None before its first showing.</summary>
    public Icon_MergeChallenge? IconMergeChallenge => icon.Object?.Get<Icon_MergeChallenge>();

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
        if (icon.Show(isShown) is not null)
        {
            UpdateIconState();
            UIPanel_MainPanel.ShowSaleBadge(icon.Object!);
        }
        return isShown;
    }

    public void UpdateIconState() => IconMergeChallenge?.Refresh();

    public void OnClickOpenBtn()
    {
        bool isPause = currentVerson == MergeChallengeOpenVerson.Begin;
        if (!isPause || nextConfig is not null)
            UIManager.Instance!.OpenUIPanel(
                !isPause && isStartActivity ? UIPanel_MergeChallenge_Main.Panel : UIPanel_MergeChallenge_Begin.Panel
            );
    }
}
