namespace Zuvivi.Goals;

/// <summary>The view of the seven-day sign-in.</summary>
public sealed class UI_FreshmanLogIn : UIBase
{
    [Authored]
    private Label lbl_Title { get; set; } = null!;

    [Authored]
    private UI_FreshmanLogIn_Item[] freshmanLogInItemArray { get; set; } = [];

    [Authored]
    private KitButton btn_Collected { get; set; } = null!;

    [Authored]
    private SceneObject collectContainer { get; set; } = null!;

    [Authored]
    private KitCountdown clockContainer { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        LoginRewardSystem.Instance.hasShown7Day = true;
    }

    public void SetLogInInfo()
    {
        if (!IsInit)
            InitPanel();
        var newcomers = FreshmanRewardSystem.Instance;
        bool isSignInToday = newcomers.IsSignInToday && !Since.IsInDoubt;
        lbl_Title.Text = LocalizedText.Get(isSignInToday ? "Script/NoviceSignin_Received" : "Script/NoviceSignin_Content");
        collectContainer.SetActive(!isSignInToday);
        clockContainer.Object.SetActive(isSignInToday);
        btn_Collected.SetText(LocalizedText.Get(Since.IsInDoubt ? "Services/Date/Awaited" : "UI/Main/DailyTrade/Collect"));
        btn_Collected.SetInteractable(!isSignInToday && !Since.IsInDoubt);
        if (isSignInToday)
            clockContainer.RunUntil(Since.NextDay, OnNextDay);
        int today = newcomers.CurrentShowDayIndex;
        for (int i = 0; i < freshmanLogInItemArray.Length; i++)
        {
            var gift = newcomers.giftRewardsArray[i];
            freshmanLogInItemArray[i]
                .SetItem(
                    i < today || (i == today && isSignInToday),
                    i == today,
                    i > today,
                    LocalizedText.Get("Script/Login_Bonus_Day").Replace("{0}", (i + 1).ToThousandthString(), StringComparison.Ordinal),
                    gift.name!,
                    gift.num
                );
        }
    }

    [Authored]
    public void OnBtnCollectedClicked()
    {
        FreshmanRewardSystem.Instance.SignInNow();
        SetLogInInfo();
        Object.GetAbove<UIPanel_DailyActivity>()?.RefreshLoginAndADShopPips();
    }

    // After the seventh day the calendar takes this view's place.
    private void OnNextDay()
    {
        if (Object.GetAbove<UIPanel_DailyActivity>() is { } panel)
            panel.OnNextDay();
        else
            SetLogInInfo();
    }
}
