namespace Zuvivi.Seasonal;

/// <summary>Tells what the merge challenge asks and begins it; between two windows it announces the coming theme.</summary>
public sealed class UIPanel_MergeChallenge_Begin : PopupUIBase
{
    [Names(ContentKind.Panel)]
    public const string Panel = "UIPanel_MergeChallenge_Begin";

    [Authored]
    private Label midText { get; set; } = null!;

    [Authored]
    private KitBar slider { get; set; } = null!;

    [Authored]
    private SceneObject lockIcon { get; set; } = null!;

    [Authored]
    private SceneObject unlockIcon { get; set; } = null!;

    [Authored]
    private MergeChallengeThemeView theme { get; set; } = null!;

    [Authored]
    private Label bottomText { get; set; } = null!;

    [Authored]
    private KitButton beginButton { get; set; } = null!;

    [Authored]
    private SceneObject go_Begin { get; set; } = null!;

    [Authored]
    private SceneObject go_btn_Container { get; set; } = null!;

    [Authored]
    private Label countDownLabel { get; set; } = null!;

    private static MergeChallengeManager Challenge => MergeChallengeManager.Instance;

    private static int NeededPower => Challenge.mcCfg?.open_ElfPower ?? 0;

    public override void InitPanel()
    {
        base.InitPanel();
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        beginButton.SetClick(ClickBeginButton);
    }

    public override void OnShowBegin()
    {
        midText.Text = string.Format(null, LocalizedText.Get("Script/MergeChallenge_2"), NeededPower.ToThousandthString());
        SetBottomText();
        beginButton.SetText(LocalizedText.Get("Script/MergeChallenge_4"));
        LifeCycleMgr.Instance.RegisterEvent(ActionType.PerOneSecond, UpdatePerSec, execWhenRegister: true);
    }

    public override void OnHideBegin() => LifeCycleMgr.Instance.UnRegisterEvent(ActionType.PerOneSecond, UpdatePerSec);

    public override void OnRemove() => OnHideBegin();

    /// <summary>A window can open or end while the panel shows, so all of it follows the clock.</summary>
    public void UpdatePerSec()
    {
        SetSliderInfo();
        SetLockState();
        SetMidIcon_Begin();
        SetBeginOpenState();
        SetBeginButtonState();
        SetBeginButtonState_Begin();
    }

    public void ClickBeginButton()
    {
        if (!isShowUI || !Challenge.IsPlayable)
            return;
        Challenge.isStartActivity = true;
        QVSaveLoad.SavePlayerData();
        ClickCloseBtnEvent();
        UIManager.Instance!.OpenUIPanel(UIPanel_MergeChallenge_Main.Panel);
        QVAnalyticsHelper.MergeChallenge_ClickBeginButton(Challenge.currentEventID);
    }

    private void SetSliderInfo()
    {
        var (power, needed) = (DrawnObject.GetCampZuviviPower(), NeededPower);
        slider.Show(
            power >= needed ? 1 : (float)power / needed,
            power > needed ? NumberText.Of($"{needed}+/{needed}") : NumberText.Of($"{power}/{needed}")
        );
    }

    private void SetLockState()
    {
        unlockIcon.SetActive(Challenge.HasPowerToPlay);
        lockIcon.SetActive(!Challenge.HasPowerToPlay);
    }

    private void SetBottomText() =>
        bottomText.Text = string.Format(null, LocalizedText.Get("Script/MergeChallenge_3"), NeededPower.ToThousandthString());

    private void SetMidIcon_Begin()
    {
        if ((Challenge.nextConfig ?? Challenge.currentConfig) is { } entry)
            theme.Show(entry);
    }

    /// <summary>Between two windows a countdown stands in place of the button.</summary>
    private void SetBeginOpenState()
    {
        bool isAnnounced = Challenge.nextConfig is not null;
        go_Begin.SetActive(isAnnounced);
        go_btn_Container.SetActive(!isAnnounced);
    }

    private void SetBeginButtonState() => beginButton.SetInteractable(Challenge.IsPlayable);

    private void SetBeginButtonState_Begin() => countDownLabel.Text = Challenge.GetToNextCountDown();
}
