/*
 * Builds, refreshes and answers the event buttons that the HUD shows during an event's level.
 * RefreshColumns creates the buttons once per HUD and sets their icons, while
 * ShowOrHideInEventBtns updates visibility, countdowns and markers and does nothing until they
 * exist. The built columns and the rank marker are kept in My, which the methods share. The click
 * handlers ask for the current event at the moment of the click, so the buttons need no rewiring
 * when the event changes.
 */
namespace Zuvivi.Events;

// The two columns of buttons inside an event's level.
public static partial class KXEventUIManager
{
    [Names(ContentKind.Panel)]
    private const string RankMainPanel = "UIPanel_EventRankMain";

    [Names(ContentKind.Panel)]
    private const string RankEnterPanel = "UIPanel_EventRankEnter";
    private const int ScoreToRank = 10;

    /// <summary>
    /// Columns whose first grid has been destroyed count as not built, so RefreshColumns makes new
    /// ones for the next HUD instead of touching dead objects.
    /// </summary>
    private static Columns? BuiltColumns => My.Columns is { } columns && columns.First.Exists() ? columns : null;

    public static void ShowOrHideInEventBtns()
    {
        if (BuiltColumns is not { } columns)
            return;
        // An empty name means that the level has no event, and both columns are hidden. When the
        // event has no active info, the texts and markers below keep their last values.
        string eventName = KXEventManager.GetCurrentEventNameInLevel();
        columns.First.Object.SetActive(eventName.Length > 0);
        columns.Second.Object.SetActive(eventName.Length > 0);
        if (KXEventManager.GetActiveInfo(eventName) is not { } info)
            return;
        string timeLeft = TimeUntil(info.GetEndTimeWhenIsRun());
        // The lucky bag is left out of this loop because it has a wait of its own: its free label
        // appears below once that wait is down to zero.
        foreach (
            var button in (ReadOnlySpan<EventHudIcon>)[columns.ScorePack, columns.ValuePack, columns.AdShop, columns.Wheel, columns.Rank]
        )
            button.SetCountdown(timeLeft);
        columns.Rank.Object.SetActive(EventRankManager.Instance.EventIsUsingRank(eventName));
        columns.AdShop.SetPip(!EventAdShopMgr.Instance.IsTodayAllCollected());
        // The marker goes out as soon as the number left drops below DailyShows.
        columns.Wheel.SetPip(EventCoinManager.Instance.watchADLeftTimes >= EventCoinManager.DailyShows);
        columns.LuckyBag.Object.Find("Label_Free")!.SetActive(EventLuckyBagManager.Instance.GetCountDownTimeSpan().TotalSeconds <= 0);
    }

    public static void SetEventRankPipState(bool isShown)
    {
        // The flag is stored even when no columns exist, and RefreshColumns applies it once they
        // are built.
        My.HasRankPip = isShown;
        BuiltColumns?.Rank.SetPip(isShown);
    }

    public static void OnClickScorePackBtn() =>
        TryOpenPacks(KXEventManager.GetCurrentEventNameInLevel(), EventScorePackManager.SaveIDPrefix, UIPanel_EventPack2.Panel);

    public static void OnClickValuePackBtn() => OpenValuePacks(KXEventManager.GetCurrentEventNameInLevel());

    /// <summary>Opens an event's value packs or, when it has none, its elf packs.</summary>
    public static void OpenValuePacks(string eventName)
    {
        // The result tells whether a panel was opened, so the elf packs are tried only when there
        // are no value packs.
        if (!TryOpenPacks(eventName, EventValuePackManager.packSaveIdPrefix, EventValuePackManager.panelName))
            TryOpenPacks(eventName, EventElfPakcManager.packSaveIdPrefix, EventElfPakcManager.panelName);
    }

    public static void OnClickLuckyBagBtn() => EventLuckyBagManager.Instance.OpenPanel();

    public static void OnClickEventAdShopBtn()
    {
        QVAnalyticsHelper.EventAdInfo(KXEventManager.GetCurrentEventNameInLevel(), "show_panel");
        EventAdShopMgr.Instance.OpenPanel();
    }

    public static void OnClickEventCoinBtn()
    {
        QVAnalyticsHelper.OpenEventCoinPanel(KXEventManager.GetCurrentEventNameInLevel());
        EventCoinManager.Instance.OpenPanel();
    }

    /// <summary>
    /// The limit is inclusive: a score of 9 opens the entry panel, a score of 10 the ranking
    /// itself.
    /// </summary>
    public static void OnClickEventRankBtn() =>
        UIManager.Instance!.OpenUIPanel(
            EventRecorder.GetScore(KXEventManager.GetCurrentEventNameInLevel()) >= ScoreToRank ? RankMainPanel : RankEnterPanel
        );

    private static bool TryOpenPacks(string eventName, string entry, string panel)
    {
        // A null list and an empty one both count as no packs, and then no panel opens.
        if (PackUtil.ParseEventPacks(eventName, entry) is not { Count: > 0 } packs)
            return false;
        UIManager.Show(new UI_CommonPackDefinition(packs, panel, eventName));
        return true;
    }

    private static void RefreshColumns()
    {
        if (Hud is not { } hud)
            return;
        // Live columns are reused, so repeated calls do not spawn the buttons twice. Storing them
        // in My is what lets the other methods find them.
        var columns = My.Columns = BuiltColumns ?? BuildColumns(hud);
        string eventName = KXEventManager.GetCurrentEventNameInLevel();
        columns.ScorePack.SetEventBtnIcon(KXEventManager.GetMainSetting_String(eventName, "eventScorePackIcon"));
        columns.ValuePack.SetEventBtnIcon(KXEventManager.GetMainSetting_String(eventName, "eventValuePackIcon"));
        columns.LuckyBag.SetEventBtnIcon(KXEventManager.GetMainSetting_String(eventName, "eventLuckyBagIcon"));
        columns.Rank.SetPip(My.HasRankPip);
    }

    private static Columns BuildColumns(UIPanel_MainPanel hud)
    {
        // Both grids have to exist in the HUD under these exact paths, since the results are used
        // without a null test.
        Grid first = hud.Object.Find("RightPip/Clip/RightPack_InEvent")!.Get<Grid>()!;
        Grid second = hud.Object.Find("RightPip/Clip/RightPack_InEvent_02")!.Get<Grid>()!;
        var columns = new Columns(
            first,
            second,
            Spawn("Btn_EventScorePack", first, OnClickScorePackBtn)!,
            Spawn("Btn_EventValuePack", first, OnClickValuePackBtn)!,
            Spawn("Btn_EventLuckyBag", first, OnClickLuckyBagBtn)!,
            Spawn("Icon_EventAdShop", first, OnClickEventAdShopBtn)!,
            Spawn("Icon_EventCoin", second, OnClickEventCoinBtn)!,
            Spawn("Icon_EventRank", second, OnClickEventRankBtn)!
        );
        // The grids are laid out only after all their buttons have been spawned, so that each
        // button gets its place.
        first.Reposition();
        second.Reposition();
        return columns;
    }

    /// <summary>
    /// Six parameters in a row have the same type and BuildColumns passes them by position, so a
    /// swapped pair would compile and put icons and markers on the wrong buttons.
    /// </summary>
    private sealed record Columns(
        Grid First,
        Grid Second,
        EventHudIcon ScorePack,
        EventHudIcon ValuePack,
        EventHudIcon LuckyBag,
        EventHudIcon AdShop,
        EventHudIcon Wheel,
        EventHudIcon Rank
    );
}
