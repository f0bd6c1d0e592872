namespace Zuvivi.BattlePass;

/// <summary>Announces the ladder, and closes when it begins.</summary>
public sealed class UIPanel_ChallengeActiveNotice : PopupUIBase
{
    private DateTime start;
    private int shownSeconds;

    [Authored]
    private Label TitleLabel { get; set; } = null!;

    [Authored]
    private Label ButtonLabel { get; set; } = null!;

    [Authored]
    private Label TimeLabel { get; set; } = null!;

    [Authored]
    private SceneObject TimeContainer { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(OnClickCloseBtn);
    }

    public override void OnRefresh()
    {
        var entry = ChallengeActiveManager.Instance.activeInfo;
        TitleLabel.Text = LocalizedText.Get("Script/Active_Challenge");
        ButtonLabel.Text = entry is { IsNotice: true } ? LocalizedText.Button_Okay : LocalizedText.Level_Play;
        (start, shownSeconds) = (entry?.GetStartTimeWhenIsRun() ?? TimeUtils.EpochTime, -1);
        TimeContainer.SetActive(true);
    }

    [Authored]
    public void OnClickCloseBtn() => ClickCloseBtnEvent();

    protected override void OnFrame()
    {
        var left = start - TimeUtils.UtcNow;
        if (left > TimeSpan.Zero && shownSeconds != (int)left.TotalSeconds)
        {
            shownSeconds = (int)left.TotalSeconds;
            TimeLabel.Text = UIUtil.GetFormatTime(left).SpaceUnits();
        }
        else if (left <= TimeSpan.Zero && TimeContainer.Active && !UIManager.IsBusy)
        {
            TimeContainer.SetActive(false);
            OnClickCloseBtn();
        }
    }
}
