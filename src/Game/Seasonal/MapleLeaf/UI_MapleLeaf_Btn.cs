namespace Zuvivi.Seasonal;

/// <summary>The maple-leaf activity's button on the HUD: the season's wonder and the time left.</summary>
public sealed class UI_MapleLeaf_Btn : Component
{
    private LeafActivityType shownSeason;
    private (long Minutes, string Language) shown;
    private float time;

    [Authored]
    private KitIcon DrawnObjectIcon { get; set; } = null!;

    [Authored]
    private SpriteWidget plate { get; set; } = null!;

    [Authored]
    private Label labelTime { get; set; } = null!;

    public void CheckStatus()
    {
        var activity = LeafActivityManager.Instance;
        bool shows = Game.InAHomeArea && activity.IsActivityNow();
        HudButtons.Find(Object.Name).Show(Object, shows);
        if (!shows)
            return;
        Object.PlaceInParent = 0;
        if (shownSeason != activity.CurActivityType || DrawnObjectIcon.Item is null)
        {
            if (SeasonItems.Buildings(activity.CurActivityType) is not [.., var wonder])
                return;
            shownSeason = activity.CurActivityType;
            plate.SpriteName = SeasonLook.Of(shownSeason).Medal;
            DrawnObjectIcon.ShowReward(wonder.TemplateName);
        }
        ShowTime();
    }

    /// <summary>A season runs, and its button has come.</summary>
    public static bool IsIntroductionDue =>
        LeafActivityManager.Instance is { ArePanelsSilenced: false } activity
        && activity.IsActivityNow()
        && Button is { } button
        && !HudButtons.IsAwaited(button.Object);

    private static UI_MapleLeaf_Btn? Button => CommonUISystem.Instance?.mainPanel.OrNone()?.MapleLeafBtn;

    public static void Introduce() => UIManager.Instance?.OpenUIPanel(UIPanel_MapleLeaf_EventInfo.Template);

    [Authored]
    public void Event_OnClick()
    {
        if (Preferences.GetInt(LeafActivityManager.IntroductionKey) == 0)
        {
            Preferences.SetInt(LeafActivityManager.IntroductionKey, 1);
            Preferences.Save();
        }
        Introduce();
    }

    protected override void OnFrame()
    {
        if ((time += Session.Clock.FrameTime) < 1)
            return;
        time = 0;
        ShowTime();
    }

    private void ShowTime()
    {
        var left = TimeSpan.FromSeconds(Math.Max(LeafActivityManager.Instance.ActivityTimeLeftSecond(), 0));
        // Seconds show only in the last hour, so before it the text isn't built each second.
        var now = ((long)left.TotalMinutes, Localization.CurrentCode);
        if (left.TotalHours >= 1 && now == shown)
            return;
        shown = now;
        labelTime.Text = UIUtil.GetFormatTime_BySecond_TwoUnit(left);
    }
}
