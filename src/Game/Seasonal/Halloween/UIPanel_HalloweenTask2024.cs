/*
 * Shows the tasks of one day under day tabs, with a ladder of score rewards. OnRefresh fills the
 * tabs, picks the day to open and draws the ladder; SwitchTab sets curSelectTab and lets
 * RefreshPanel fill the rows. Rows receive FlyScoreAnim and RefreshPanel as callbacks, so a claim
 * redraws the day and sends icons to the score, where each landing calls RefreshMainDown. While
 * the panel is shown, OnSecond updates the time left and closes it after the end.
 */
using System.Collections;
using System.Globalization;

namespace Zuvivi.Seasonal;

/// <summary>The activity's tasks by day, above the ladder of their score.</summary>
public sealed class UIPanel_HalloweenTask2024 : PopupUIBase
{
    private const float LevelWidth = 115;
    private const float LeastStripWidth = 1000;
    /// <summary>
    /// The first level lies at 0.07 of the bar and each later one 0.1033 further. Ten levels come
    /// to 0.9997, almost the full bar.
    /// </summary>
    private const float FirstLevelShare = 0.07f;
    private const float LevelShare = 0.1033f;
    private const float FlightSeconds = 0.5f;

    private readonly List<UI_SubTab> tabs = [];
    private readonly List<UI_H2024_TaskItem> rows = [];
    private readonly List<UI_H2024_RewardItem> cards = [];
    /// <summary>
    /// Days count from 1 and tabs from 0, hence the shifts by one wherever the two meet.
    /// </summary>
    private int curSelectTab = 1;
    private List<CommonTaskData> curDayTasks = [];

    [Authored]
    private KitWindow window { get; set; } = null!;

    [Authored]
    private UI_TimeCount timer { get; set; } = null!;

    [Authored]
    private Label leftTitle { get; set; } = null!;

    [Authored]
    private Label leftBody { get; set; } = null!;

    [Authored]
    private Grid tabGrid { get; set; } = null!;

    [Authored]
    private ScrollView taskScroll { get; set; } = null!;

    [Authored]
    private Grid taskGrid { get; set; } = null!;

    [Authored]
    private SceneObject flyRoot { get; set; } = null!;

    [Authored]
    private SceneObject flyTemplate { get; set; } = null!;

    [Authored]
    private SceneObject flyEnd { get; set; } = null!;

    [Authored]
    private Label scoreLabel { get; set; } = null!;

    [Authored]
    private UI_H2024_RewardItem finalCard { get; set; } = null!;

    [Authored]
    private ScrollView bottomScroll { get; set; } = null!;

    [Authored]
    private Widget strip { get; set; } = null!;

    [Authored]
    private KitBar scoreSlider { get; set; } = null!;

    [Authored]
    private Grid progressGrid { get; set; } = null!;

    private static Halloween2024Manager Activity => Halloween2024Manager.Instance;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Immediate, UIMultiOpenType.OnlyOne, UICycleType.Cycle);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public override void OnRefresh()
    {
        int today = Activity.Task_GetContinueDay();
        window.SetTitle(LocalizedText.Get("HalloweenActivity/title"));
        leftTitle.Text = LocalizedText.Get("HalloweenActivity/Task/Title");
        leftBody.Text = LocalizedText.Get("HalloweenActivity/Task/Message");
        // With today at 3, the tabs from index 3 on, which are day 4 and later, are passed true.
        tabGrid.Fill(tabs, "UI_H2024_DayTab", Activity.Task_GetAllTaskByDay().Count, (tab, i) =>
        {
            tab.SetInfo(
                i + 1,
                LocalizedText.Get(string.Create(CultureInfo.InvariantCulture, $"HalloweenActivity/Task/{i + 1}Day")),
                i >= today,
                SwitchTab
            );
            tab.SetPip(Activity.Task_GetDayPipState(i + 1));
        });
        window.SetTheme(KitTheme.Pass);
        // Takes the first day with a pip, or today if there is none. Min keeps it from opening a
        // later day: with today at 3, pips on 2 and 4 open day 2, and a pip on 4 alone opens day
        // 3.
        int firstClaimable = Enumerable.Range(1, tabs.Count).FirstOrDefault(Activity.Task_GetDayPipState, today);
        SwitchTab(Math.Clamp(Math.Min(firstClaimable, today), 1, Halloween2024Manager.TotalTaskContinueDay));
        // Eight levels would need 920 and get the least width of 1000; ten get 1150.
        strip.Size = strip.Size with { X = Math.Max(LevelWidth * Activity.Task_GeyProgressData().Count, LeastStripWidth) };
        RefreshMainDown();
        bottomScroll.ResetPosition();
    }

    /// <summary>
    /// Running it at registration fills in the time at once instead of a second later.
    /// </summary>
    public override void OnShowBegin() => LifeCycleMgr.Instance.RegisterEvent(ActionType.PerOneSecond, OnSecond, execWhenRegister: true);

    public override void OnHideBegin() => LifeCycleMgr.Instance.UnRegisterEvent(ActionType.PerOneSecond, OnSecond);

    public void SwitchTab(int day)
    {
        // Must be set before RefreshPanel, which reads it to choose the day.
        curSelectTab = day;
        foreach (var (i, tab) in tabs.Index())
            tab.SetState(i + 1 == day);
        RefreshPanel();
        // The scroll returns to the start here and not in RefreshPanel, so a claim leaves the
        // player's place in the list.
        taskScroll.ResetPosition();
    }

    public void RefreshPanel()
    {
        // A day without tasks gives an empty list. The sorted copy leaves the activity's own order
        // alone.
        curDayTasks = [.. (Activity.Task_GetTaskByDay(curSelectTab) ?? []).OrderBy(static task => task.SortPriority())];
        taskGrid.Fill(rows, "UI_H2024_TaskItem", curDayTasks.Count, (row, i) => row.SetInfo(curDayTasks[i], FlyScoreAnim, RefreshPanel));
        // A claim can change whether the day still has something to collect, so its pip is asked
        // again.
        tabs.ElementAtOrDefault(curSelectTab - 1)?.SetPip(Activity.Task_GetDayPipState(curSelectTab));
    }

    public void RefreshMainDown()
    {
        var levels = Activity.Task_GeyProgressData();
        scoreLabel.Text = Activity.Task_GetCurScore().ToThousandthString();
        // The score is written even without levels, but the last card below needs at least one.
        if (levels.Count == 0)
            return;
        scoreSlider.Show(SliderValue(Activity.Task_GetCurScore(), levels.Select(static level => level.ProgressScore)), "");
        // The last level is shown twice, here and at the end of the grid.
        finalCard.SetInfo(levels[^1], RefreshMainDown);
        progressGrid.Fill(cards, "UI_H2024_RewardItem", levels.Count, (card, i) => card.SetInfo(levels[i], RefreshMainDown));
    }

    public void FlyScoreAnim(Vector3 startPos, int count) => StartRoutine(StartFlyScore(startPos, count));

    /// <summary>The bar's fill: the first card stands near its start, and the others at equal distances.</summary>
    internal static float SliderValue(int score, IEnumerable<int> levelScores)
    {
        float value = 0;
        float share = FirstLevelShare;
        int passed = 0;
        // Levels must come in rising order. With levels at 100 and 300, a score of 200 passes the
        // first for 0.07 and adds half of 0.1033, about 0.122. Max keeps the divisor at 1 or more.
        foreach (int next in levelScores)
        {
            if (score < next)
                return Math.Clamp(value + share * (score - passed) / Math.Max(next - passed, 1), 0, 1);
            (value, share, passed) = (value + share, LevelShare, next);
        }
        return Math.Min(value, 1);
    }

    protected override void OnDisabled()
    {
        // Also drops the one-second event when the panel is disabled without being hidden first.
        OnHideBegin();
        // The routine stops before the icons go, or it could add new ones afterwards.
        StopAllRoutines();
        foreach (var icon in flyRoot.Children.ToList())
            icon.Destroy();
    }

    private IEnumerator StartFlyScore(Vector3 startPos, int count)
    {
        // Half the score in icons, held between 3 and 10: a score of 4 sends 3, 13 sends 6 and 50
        // sends 10.
        for (int left = Math.Clamp(count / 2, 3, 10); left > 0; left--)
        {
            var icon = flyTemplate.Copy(flyRoot);
            icon.SetActive(true);
            (icon.Position, icon.LocalScale) = (startPos, Vector3.One / 2);
            Motion.ScaleTo(icon, Vector3.One, FlightSeconds).SetEase(EaseKind.Linear);
            Motion
                .MoveTo(icon, flyEnd.Position, FlightSeconds)
                .SetEase(EaseKind.Linear)
                .OnComplete(() =>
                {
                    icon.Destroy();
                    // Every landing redraws the ladder from the activity's score; the icons
                    // themselves carry no amount.
                    RefreshMainDown();
                });
            yield return Wait.Seconds(0.05f);
        }
    }

    private void OnSecond()
    {
        // The panel stays open at exactly zero and closes on the first tick past it.
        var left = Activity.GetEndTime() - TimeUtils.UtcNow;
        if (left < TimeSpan.Zero)
            ClickCloseBtnEvent();
        else
            timer.SetTimeStr($"{LocalizedText.Get("Script/Event_Scavenge_Left")} {UIUtil.GetFormatTime(left).SpaceUnits()}");
    }
}
