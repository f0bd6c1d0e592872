namespace Zuvivi.Goals;

/// <summary>The view of the thirty-day calendar. All its days show at once.</summary>
public sealed class UIPanel_LoginReward : CalendarView
{
    private readonly List<UI_LoginReward_BtnItem> loginRewardItemArray = [];

    [Authored]
    private Grid grid { get; set; } = null!;

    [Authored]
    private SceneObject tipBtn { get; set; } = null!;

    [Authored]
    private Label refreshLabel { get; set; } = null!;

    [Authored]
    private KitButton doubleCollectBtn { get; set; } = null!;

    private static LoginRewardSystem Calendar => LoginRewardSystem.Instance;

    public override void RefreshInfo()
    {
        Calendar.RefreshLoginRewardData(false);
        UI_LoginReward_BtnItem.Fill(grid, loginRewardItemArray, LoginRewardSystem.CycleDays, Calendar.LoginRewardDict, newVerson: false);
        bool isCollected = Calendar.IsTodayCollectedNormal;
        bool isDone = isCollected && Calendar.IsTodayCollectedAD;
        ShowToday(isCollected);
        doubleCollectBtn.SetInteractable(!isDone);
        doubleCollectBtn.SetText(
            isDone ? ""
            : isCollected ? "x1"
            : "x2"
        );
        tipBtn.SetActive(Calendar.IsFirstDayCollected);
    }

    [Authored]
    public void ClickCollectBtn()
    {
        if (!Calendar.IsTodayCollectedNormal)
            Collect(isDoubled: false);
    }

    [Authored]
    public void ClickDoubleCollectedBtn()
    {
        if (Calendar.IsTodayCollectedAD)
            return;
        AdManager.PlayAd(AdManager.ADTag.SignInAD, () =>
        {
            Collect(isDoubled: true);
            Panel?.OnRefresh();
        });
    }

    [Authored]
    public void ClickTipBtn() =>
        UIUtil.ShowSimpleTipDialog(LocalizedText.Get("Script/Signin_Title"), LocalizedText.Get("Script/Signin_Info"));

    protected override void OnSecond() =>
        refreshLabel.Text = Calendar.IsFirstDayCollected
            ? UIUtil
                .GetFormatTime_BySecond_ThreeUnit(Calendar.lastResetDateTime.Date.AddDays(LoginRewardSystem.CycleDays) - TimeUtils.UtcNow)
                .SpaceUnits()
            : "";

    private void Collect(bool isDoubled)
    {
        using var save = QVSaveLoad.Together();
        Calendar.GiveReward(isDoubled);
        Calendar.SetCurrentRewardIndexCollected(isDoubled);
        OnCollected();
    }
}
