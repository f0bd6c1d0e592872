namespace Zuvivi.BattlePass;

// The HUD button and where it leads.
public sealed partial class SeasonPuzzleMgr
{
    [Names(ContentKind.Panel)]
    private const string PanelName = "UIPanel_SeasonPuzzle";

    private readonly HudIcon icon;

    public SeasonPuzzleMgr() => icon = new HudIcon("Icon_SeasonPuzzle_Ex", HudRow.BelowPass, OpenPanel);

    public static string GetCountDownTime() =>
        UIUtil.GetFormatTime_BySecond_TwoUnit(TimeSpan.FromSeconds(Math.Max(CompetitionSeason.Instance.SeasonEndTime.SecondsLeft, 0)));

    public void ShowOrHideBtn()
    {
        bool isNew = icon.Object is not { Active: true };
        if (!HasStarted || !Milestone.BattlePass.IsReached() || icon.Show(BattlePassSystem.IsSystemEnabled() && IsValid()) is null)
            return;
        if (isNew)
        {
            icon.PutAt(1);
            CheckPipState(false);
        }
        // A month that ends while the game runs goes on until the next start, and its pieces can still be collected.
        icon.CountDown(CompetitionSeason.Instance.SeasonEndTime.SecondsLeft > 0 ? GetCountDownTime() : "");
    }

    /// <summary>The marker shows while a piece or the final reward waits.</summary>
    public void CheckPipState(bool forceHide) =>
        icon.SetPip(
            !forceHide
                && GetCardData() is { } cards
                && (cards.Exists(static card => card.IsReady) || cards.TrueForAll(static card => card.IsGet) && !GetFinalRewardState())
        );

    public void OpenPanel()
    {
        if (!IsOpen)
            return;
        if (!IsValid())
        {
            ShowOrHideBtn();
            return;
        }
        QVAnalyticsHelper.SeasonPuzzle("open_panel");
        UIManager.Instance?.OpenUIPanel(PanelName);
    }

    /// <summary>Opens the place where members of the chain can be obtained.</summary>
    public void JumpToTarget() =>
        UIManager.Instance?.CloseAllUI(static () =>
        {
            if (MysteryBoxMgr.Instance.IsValid())
                MysteryBoxMgr.Instance.OpenPanel();
            else if (PaymentCardListMgr.Instance.IsValid(PaymentCardListMgr.PaymentCardType.BpWeekly))
                PaymentCardListMgr.Instance.OpenPanel();
            else
                BattlePassSystem.Instance?.OpenPanel();
        });
}
