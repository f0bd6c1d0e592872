namespace Zuvivi.Goals;

/// <summary>The seven-day sign-in as a panel of its own. Nothing in the game opens it.</summary>
public sealed class UIPanel_Freshman : PopupUIBase
{
    [Authored]
    private Label titleLabel { get; set; } = null!;

    [Authored]
    private UI_FreshmanLogIn logIn { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public override void OnRefresh()
    {
        titleLabel.Text = LocalizedText.Get("Script/NoviceSignin_Title");
        logIn.SetLogInInfo();
    }

    public override void OnShowBegin() => RewardCollectionManager.Instance.SetOffset(OFFSETCONST.LeftMid);

    public override void OnShowEnd() => LoginRewardSystem.Instance.hasShown7Day = true;
}
