using System.Globalization;

namespace Zuvivi.Ui;

/// <summary>The panels that open by themselves, mostly on arrival at home: their order and their daily limits.</summary>
public sealed class AutoPanelManager : SingletonClass<AutoPanelManager>
{
    public const string AutoShowTimesDictKey = "AutoShow_TimesDK";
    public const string AutoShowDateKey = "AutoShow_DK";
    public const string MonthlyCard_AutoShowKey = "MC_ASK";
    public const string WeeklyBp_AutoShowKey = "W_ASK";
    public const string TimeChestBox_AutoShowKey = "TCB_ASK";
    public const string BattlePass_AutoShowKey = "BP_ASK";
    public const string PushedPack_AutoShowKey = "LP_ASK";

    private const string DateFormat = "yyyyMMddHHmmss";
    private const int MonthlyCardLevel = 7;
    private const int MonthlyCardsPerDay = 2;

    // Whoever plays on the board later than this has arrived.
    private const double SecondsToArrive = 15;

    private const int MostGreetings = 3;

    // The level map is the first of them.
    private const int MostAfterLevel = 2;
    private const int MergesForShip = 5;

    private int merges;
    private int opened;
    private double arrivedAt;

    /// <summary>Merges at home in this run while there is a daily quest.</summary>
    public static int totalMergeCounts_WeekBP { get => Instance.merges; set => Instance.merges = value; }

    /// <summary>No panel opens on arrival at home. For scenes and tests.</summary>
    public bool IsSilenced { get; set; }

    /// <summary>Silences the subscription cards alone. For tests.</summary>
    public bool AreCardsSilenced { get; set; }

    // Read from the player record each time, since a restore replaces that.
    private static Dictionary<string, int> autoShowTimesDict
    {
        get => MyEasySave.LoadJson<Dictionary<string, int>>(AutoShowTimesDictKey, "The pop-up panels");
        set => MyEasySave.Save(AutoShowTimesDictKey, Json.Write(value));
    }

    public void Init()
    {
        if (!DateTime.TryParseExact(MyEasySave.Load(AutoShowDateKey), DateFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var last) || Since.IsNewDay(last))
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
        // Else it would greet again after a kill.
        Game.CurrentLevel?.SaveSoon();
    }

    /// <summary>The player has come home or started the game, and has neither played nor had a lesson since.</summary>
    public static bool IsArriving => !InputManager.HasPlayedSince(Instance.arrivedAt + SecondsToArrive) && !UI_TutorManager.Instance.HasTaughtSince(Instance.arrivedAt);

    /// <summary>So many panels have opened by themselves since the player came that the others wait for the next arrival.</summary>
    public static bool HasGreetedEnough => Instance.opened >= (LevelManager.Instance is { lastEnterLevelInfo.lastEnterLevelID.Length: > 0 } ? MostAfterLevel : MostGreetings);

    public static bool MayGreet => IsArriving && !HasGreetedEnough && !UI_TutorManager.Instance.IsHomecomingLessonDue;

    /// <summary>Nothing has opened by itself since the player came, or one panel at most.</summary>
    public static bool IsCalmArrival => IsArriving && Instance.opened <= 1;

    /// <summary>Opens a panel that greets the player, once the hand is free. If play has begun by then, or enough has opened, it waits for the next arrival.</summary>
    public static void GreetWith(Action open) => UIManager.ShowWhenHandIsFree(canChangeScene: false, open, Waiting.Greeting);

    /// <summary>Counts a panel that has opened by itself.</summary>
    internal static void CountOpened() => Instance.opened++;

    /// <summary>A scene has loaded. Some panels open before the player counts as arrived.</summary>
    internal static void CountAnew() => Instance.opened = 0;

    public void AutoShow_GetInHome()
    {
        arrivedAt = Session.Clock.UnscaledTime;
        if (Game.owesNewMapMessage)
        {
            Game.owesNewMapMessage = false;
            Queue(LevelManager.TellOfNewMap);
        }
        NetworkHelper.TryExecuteWithServerTime(_ => Greet(), GreetWithoutServerTime);
    }

    // The HUD holds the conditions of these five, with its buttons.
    public void AutoShowLoginReward() => CommonUISystem.Instance?.AutoShowLoginReward();

    public void RefreshDailyActivityPip(bool forceShow) => CommonUISystem.RefreshDailyActivityPip(forceShow);

    public void CheckCumulativePayment() => CommonUISystem.Instance?.CheckCumulativePayment();

    public void CheckDiamondDeplete() => CommonUISystem.Instance?.CheckDiamondDeplete();

    public void CheckBattlePassAutoShow() => CommonUISystem.Instance?.CheckBattlePassAutoShow();

    public void AutoShowMonthlyCardWithLimit()
    {
        var cards = PaymentCardListMgr.Instance;
        // Before their lesson the cards' panel would be empty.
        if (AreCardsSilenced || !Billing.MayOffer(cards.GetPackDef(PaymentCardListMgr.PaymentCardType.GemMonthly)) || !cards.IsValid(PaymentCardListMgr.PaymentCardType.GemMonthly))
            return;
        if (!GameUtil.IsLevelEverCompleted(MonthlyCardLevel) || cards.PaymentCardIsBuy(PaymentCardListMgr.PaymentCardType.GemMonthly)
            || TimesShownToday(MonthlyCard_AutoShowKey) >= MonthlyCardsPerDay)
            return;
        cards.OpenPanel();
        AutoShowToday(MonthlyCard_AutoShowKey);
    }

    public void AutoShowTimeChestPanel(DrawnObject obj)
    {
        if (TimesShownToday(TimeChestBox_AutoShowKey) > 0 || !Game.InAHomeArea || !Billing.MayOffer())
            return;
        QueueFor(obj, TimeChestManager.TimeChestOpen);
        AutoShowToday(TimeChestBox_AutoShowKey);
    }

    public void AutoShowMessifAutoChoosePanel(DrawnObject obj)
    {
        if (Game.InAHomeArea && Billing.MayOffer())
            QueueFor(obj, MassifAutoChooseManager.Instance.TapBoxToOpenPanel);
    }

    /// <summary>The sky ship tells its wish once a day, to a player who has merged something before.</summary>
    public static void AutoShowWeeklyBPForMerge5Times()
    {
        if (totalMergeCounts_WeekBP < MergesForShip || Game.DailyQuestManager is not { HasQuest: true } quests || TimesShownToday(WeeklyBp_AutoShowKey) > 0 || !Game.InAHomeArea)
            return;
        quests.OnTap();
        Instance.AutoShowToday(WeeklyBp_AutoShowKey);
    }

    private static void Queue(Action check) => UIManager.ShowWhenHandIsFree(canChangeScene: false, check);

    // The chest may be gone by the time its turn comes.
    private static void QueueFor(DrawnObject chest, Action<DrawnObject> open) => Queue(() =>
    {
        if (chest.Exists() && chest.Verify())
            open(chest);
    });

    private void Greet()
    {
        // The player may have left before the server answered.
        if (IsSilenced || !Game.InAHomeArea)
            return;
        Queue(AutoShowLoginReward);
        GreetWith(AutoShowWeeklyBPForMerge5Times);
        GreetWith(StarFundManager.Instance.TryAutoPop);
        GreetWith(UI_MapleLeaf_Btn.Introduce);
        GreetWith(CheckCumulativePayment);
        GreetWith(CheckDiamondDeplete);
        GreetWith(HalloweenPackManager.Instance.TryAutoShow);
        Shop_2_Mgr.Instance.AutoShow();
        PackManager.ShowNewStores();
        FreeChoiceStoreMgr.Instance.AutoShow(false);
        GreetWith(AutoShowMonthlyCardWithLimit);
        CheckBattlePassAutoShow();
    }

    private void GreetWithoutServerTime()
    {
        if (IsSilenced || !Game.InAHomeArea)
            return;
        AutoShowLoginReward();
        CheckBattlePassAutoShow();
    }
}
