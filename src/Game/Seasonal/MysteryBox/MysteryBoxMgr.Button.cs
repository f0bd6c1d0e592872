namespace Zuvivi.Seasonal;

// The HUD button and the panels.
public sealed partial class MysteryBoxMgr
{
    private readonly HudIcon icon;
    private Action? onEventEnd;

    private static TimeSpan TimeLeft => EndOfOffer(TimeUtils.UtcNow) - TimeUtils.UtcNow;

    public MysteryBoxMgr() => icon = new HudIcon("Icon_MysteryBox_Ex", HudRow.BelowPass, OpenPanel);

    public void ShowOrHideBtn()
    {
        if (Game.InAHomeArea && IsValid())
        {
            CheckIfNeedRefresh();
            bool isNew = icon.Object is null;
            if (icon.Show(true) is not null && isNew)
                QVAnalyticsHelper.MysteryBox("show_icon");
            LifeCycleMgr.Instance.RegisterEvent(ActionType.PerOneSecond, OnSecond, execWhenRegister: true);
        }
        else
        {
            icon.Show(false);
            LifeCycleMgr.Instance.UnRegisterEvent(ActionType.PerOneSecond, OnSecond);
            onEventEnd?.Invoke();
        }
        RefreshPip();
        CheckSaveAndSend();
    }

    /// <summary>The marker shows while today's free draw is still to be had.</summary>
    public void RefreshPip() => icon.SetPip(!HasWatchedAdToday || GetFreeDrawState());

    public void SetIconCountDown()
    {
        if (icon.Object is not null)
            icon.CountDown(UIUtil.GetFormatTime_BySecond_TwoUnit(TimeLeft));
    }

    public string GetCountDownTime() => UIUtil.GetFormatTime(TimeLeft).SpaceUnits();

    public void OpenPanel()
    {
        if (!IsValid() || UIManager.Instance is not { } panels)
            return;
        // The puzzle and the gift center also lead here from a level, where the button hasn't made this check.
        CheckIfNeedRefresh();
        panels.CloseUIPanel(UIManager.GetCurrentActiveUI(), showLastUI: false);
        panels.OpenUIPanel("UIPanel_MysteryBox");
        QVAnalyticsHelper.MysteryBox("show_panel");
    }

    public void OpenRewardPoolPanel()
    {
        if (IsValid())
            UIManager.Instance?.OpenUIPanel("UIPanel_MysteryBoxPool");
    }

    public void OpenDrawAnimPanel()
    {
        if (GetTempSaveReward().Count > 0)
            UIManager.Instance?.OpenUIPanel("UIPanel_MysteryBox_DrawAnim", hideOpenUI: false);
    }

    /// <summary>Leaves the box for its page in the gift center.</summary>
    public void OpenPackPanel()
    {
        if (IsValid())
            UIManager.Instance?.CloseAllUI(static () => PackManager.OpenGiftCenter(PackManager.PackKind.MysteryBox));
    }

    /// <summary>The action runs when the box ends, or at once if it has.</summary>
    public void RegisterEvent_OnEventEnd(Action action)
    {
        onEventEnd = onEventEnd - action + action;
        if (!IsValid())
            action();
    }

    public void UnRegisterEvent_OnEventEnd(Action action) => onEventEnd -= action;

    private void OnNewDay() => ShowOrHideBtn();

    private void OnSecond()
    {
        // The server's time may come after the button.
        if (IsValid())
            CheckIfNeedRefresh();
        SetIconCountDown();
    }
}
