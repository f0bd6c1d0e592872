using System.Globalization;

namespace Zuvivi.Hud;

/// <summary>
/// Opens the panels that greet the player by themselves at home: one at a time, when the hand has rested, and no more than some at an
/// arrival. Each has a row in <c>AutoPanelManager.Greetings.cs</c>.
/// </summary>
public sealed partial class AutoPanelManager : SingletonClass<AutoPanelManager>
{
    public const string AutoShowTimesDictKey = "AutoShow_TimesDK";
    public const string AutoShowDateKey = "AutoShow_DK";
    public const string MonthlyCard_AutoShowKey = "MC_ASK";
    public const string WeeklyBp_AutoShowKey = "W_ASK";
    public const string TimeChestBox_AutoShowKey = "TCB_ASK";
    public const string BattlePass_AutoShowKey = "BP_ASK";
    public const string PushedPack_AutoShowKey = "LP_ASK";

    private const string DateFormat = "yyyyMMddHHmmss";
    private const string LastTimeKey = "AutoShow_Last_";
    private const int DaysOfWeek = 7;

    // Whoever plays on the board later than this has arrived.
    private const double SecondsToArrive = 15;

    private const int MostGreetings = 3;

    // The level map is the first of them.
    private const int MostAfterLevel = 2;

    private readonly HashSet<string> openedInRun = [];

    /// <summary>These don't open again before the next arrival.</summary>
    private readonly HashSet<Greeting> past = [];

    /// <summary>It is open, but nobody may have noticed it yet.</summary>
    private Greeting? shown;

    private int merges;
    private int opened;
    private double openedAt = double.NegativeInfinity;
    private double? arrivedAt;

    /// <summary>The rows, in their order. Tests put their own here.</summary>
    internal IReadOnlyList<Greeting> Greetings { get; set; } = greetings;

    /// <summary>No panel opens by itself. For scenes and tests.</summary>
    public bool IsSilenced { get; set; }

    /// <summary>Silences the subscription cards alone. For tests.</summary>
    public bool AreCardsSilenced { get; set; }

    // Read from the player record each time, since a restore replaces that.
    private static Dictionary<string, int> autoShowTimesDict
    {
        get => MyEasySave.LoadJson<Dictionary<string, int>>(AutoShowTimesDictKey, "The pop-up panels");
        set => MyEasySave.Save(AutoShowTimesDictKey, Json.Write(value));
    }

    private static bool IsAfterLevel => LevelManager.Instance is { lastEnterLevelInfo.lastEnterLevelID.Length: > 0 };

    private bool IsArriving =>
        arrivedAt is { } arrival && !InputManager.HasPlayedSince(arrival + SecondsToArrive) && !Lessons.HasTaughtSince(arrival);

    private static UI_TutorManager Lessons => UI_TutorManager.Instance;

    private static bool IsSomethingGoingOn =>
        !GuidePlayManager.IsNoPlay
        || UI_TutorManager.IsFogLifting
        || LessonOrder.Instance.IsRewardWaiting
        || LessonOrder.Instance.IsHomecomingLessonDue;

    public void Init()
    {
        if (
            !DateTime.TryParseExact(
                MyEasySave.Load(AutoShowDateKey),
                DateFormat,
                CultureInfo.InvariantCulture,
                DateTimeStyles.None,
                out var last
            ) || Since.IsNewDay(last)
        )
            ResetNewDay();
    }

    public void ResetNewDay() => autoShowTimesDict = [];

    public static int TimesShownToday(string panelKey) => autoShowTimesDict.GetValueOrDefault(panelKey);

    public void AutoShowToday(string panelKey)
    {
        var counts = autoShowTimesDict;
        counts[panelKey] = counts.GetValueOrDefault(panelKey) + 1;
        MyEasySave.Save(AutoShowDateKey, TimeUtils.UtcNow.ToString(DateFormat, CultureInfo.InvariantCulture));
        autoShowTimesDict = counts;
    }

    /// <summary>The home is ready, and so is the level map that may open after a level.</summary>
    public void AutoShow_GetInHome()
    {
        arrivedAt = Session.Clock.UnscaledTime;
        past.Clear();
        NetworkHelper.TryExecuteWithServerTime(null, null);
    }

    /// <summary>Opens the first panel that is due, if this is a moment for it.</summary>
    public void OnUpdatePer1s()
    {
        RememberShown();
        if (UIManager.IsSettled)
            Greet();
    }

    /// <summary>A panel has closed. At an arrival the next greeting follows at once, and not when the player has begun to click on other things.</summary>
    internal void GreetOn()
    {
        RememberShown();
        if (opened > 0 && IsArriving)
            Greet();
    }

    private void Greet()
    {
        if (IsSilenced || arrivedAt is null || !Game.InAHomeArea || !UIManager.MayGreet || IsSomethingGoingOn)
            return;
        bool isArriving = IsArriving;
        // Later they come one at a time, and the player goes on in between.
        if (
            isArriving
                ? opened >= (IsAfterLevel ? MostAfterLevel : MostGreetings)
                : !InputManager.IsHandAtRest || !InputManager.HasPlayedSince(openedAt) && !Lessons.HasTaughtSince(openedAt)
        )
            return;
        foreach (var greeting in Greetings)
            if (IsTimeFor(greeting.Time, isArriving) && !IsPast(greeting) && greeting.IsDue() && Open(greeting))
                return;
    }

    /// <summary>Counts a panel that has opened by itself.</summary>
    internal static void CountOpened()
    {
        Instance.opened++;
        Instance.openedAt = Session.Clock.UnscaledTime;
    }

    /// <summary>A scene has loaded. Some panels open before the player counts as arrived.</summary>
    internal static void CountAnew() => (Instance.opened, Instance.arrivedAt) = (0, null);

    private static bool IsTimeFor(GreetingTime time, bool isArriving) =>
        time switch
        {
            GreetingTime.Start => isArriving && !IsAfterLevel,
            GreetingTime.Arrival => isArriving,
            _ => true,
        };

    private bool IsPast(Greeting greeting) =>
        past.Contains(greeting)
        || greeting.HowOften switch
        {
            HowOften.OnceARun => openedInRun.Contains(greeting.Key),
            HowOften.OnceADay => TimesShownToday(greeting.Key) >= 1,
            HowOften.TwiceADay => TimesShownToday(greeting.Key) >= 2,
            HowOften.OnceAWeek => !Since.HasPassed(
                MyEasySave.Load(LastTimeKey + greeting.Key, DateTime.MinValue),
                TimeSpan.FromDays(DaysOfWeek)
            ),
            HowOften.Once => Preferences.GetInt(greeting.Key) == 1,
            _ => false,
        };

    private bool Open(Greeting greeting)
    {
        // One that closes all windows while it opens would greet again within itself.
        past.Add(greeting);
        UIManager.Greet(greeting.Open, Withdraw);
        bool isOpen = UIManager.HasUI;
        // One that found nothing to show isn't asked every second.
        if (isOpen && greeting.Time == GreetingTime.Anytime)
            past.Remove(greeting);
        shown = isOpen ? greeting : null;
        return isOpen;
    }

    // The player has better things to do than to be greeted.
    private void Withdraw() => (shown, opened) = (null, MostGreetings);

    private void RememberShown()
    {
        if (shown is not { } greeting || UIManager.IsGreetingUnnoticed)
            return;
        shown = null;
        openedInRun.Add(greeting.Key);
        greeting.Noticed?.Invoke();
        switch (greeting.HowOften)
        {
            case HowOften.OnceADay or HowOften.TwiceADay:
                AutoShowToday(greeting.Key);
                break;
            case HowOften.OnceAWeek:
                MyEasySave.Save(LastTimeKey + greeting.Key, Since.Now);
                break;
            case HowOften.Once:
                Preferences.SetInt(greeting.Key, 1);
                Preferences.Save();
                break;
        }
        // Else it would greet again after a kill.
        Game.CurrentLevel?.SaveSoon();
    }
}
