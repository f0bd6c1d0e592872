namespace Zuvivi.Goals;

/// <summary>What the views of both calendars share: today's button, the countdown to the next day, and the change of day.</summary>
public abstract class CalendarView : UIBase
{
    private DateTime? shownDay;
    private int shownSecond;

    protected UIPanel_DailyActivity? Panel => Object.GetAbove<UIPanel_DailyActivity>();

    [Authored]
    private KitButton collectBtn { get; set; } = null!;

    [Authored]
    private KitCountdown countDown { get; set; } = null!;

    [Authored]
    private Label hostLabel { get; set; } = null!;

    /// <summary>Brings the calendar up to today and shows it.</summary>
    public abstract void RefreshInfo();

    protected virtual void OnSecond() { }

    protected void ShowToday(bool isCollected)
    {
        hostLabel.Text = LocalizedText.Get(isCollected ? "Script/NoviceSignin_Received" : "Script/NoviceSignin_Content");
        collectBtn.SetText(LocalizedText.Get("UI/Main/DailyTrade/Collect"));
        collectBtn.Object.SetActive(!isCollected);
        countDown.Object.SetActive(isCollected);
    }

    protected void OnCollected()
    {
        RefreshInfo();
        Panel?.RefreshLoginAndADShopPips();
        CommonUISystem.RefreshDailyActivityPip();
    }

    // The children aren't ready before the first frame, which fills the view.
    protected override void OnEnabled() => shownDay = null;

    protected override void OnFrame()
    {
        var now = TimeUtils.UtcNow;
        if (shownDay != now.Date)
        {
            bool isNextDay = shownDay is not null;
            (shownDay, shownSecond) = (now.Date, -1);
            RefreshInfo();
            if (isNextDay)
                Panel?.OnNextDay();
        }
        if (shownSecond == now.Second)
            return;
        shownSecond = now.Second;
        countDown.Stop(UIUtil.GetFormatTime_BySecond_ThreeUnit(Since.NextDay - now).SpaceUnits());
        OnSecond();
    }
}
