namespace Zuvivi.Scenes;

/// <summary>The offers that come by the calendar, each with the shipped value moved to today.</summary>
internal static class DatedOfferScenes
{
    [Scene("offer-sale")]
    public static void Sale()
    {
        MoveToToday(BlackFridayManager.Instance.GetConfig()!);
        BlackFridayManager.ClickOpenPanel();
    }

    [Scene("offer-ladder")]
    public static void Ladder()
    {
        MoveToToday(ElvesCyclePackManager.Instance.GetConfig()!);
        ElvesCyclePackManager.Instance.ClickOpenPanel();
    }

    [Scene("offer-ladder-done")]
    public static void LadderDone()
    {
        ElvesCyclePackManager.Instance.GetConfig()!.contentDict = [];
        Ladder();
    }

    [Scene("offer-halloween")]
    public static void Halloween()
    {
        MoveToToday(HalloweenPackManager.Instance.GetConfig()!.GetAt(0).Value);
        HalloweenPackManager.Instance.CheckIfNewDay();
        HalloweenPackManager.Instance.OnClickOpenHalloweenBtn();
    }

    [Scene("offer-christmas")]
    public static void Christmas()
    {
        MoveToToday(ChristmasPackManager.Instance.GetConfig()!);
        ChristmasPackManager.ClickOpenPackPanel();
    }

    [Scene("offer-christmas-countdown")]
    public static void ChristmasCountdown()
    {
        MoveToToday(ChristmasPackManager.Instance.GetConfig()!);
        ChristmasPackManager.ClickOpenPanel();
    }

    [Scene("offer-harvest")]
    public static void Harvest()
    {
        MoveToToday(ThanksGivingManager.Instance.GetConfig()!);
        ThanksGivingManager.ClickOpenPanel();
    }

    [Scene("offer-chests")]
    public static void Chests()
    {
        MoveToToday(OpenBoxManager.Instance.GetConfig()!);
        OpenBoxManager.OnClickBtn();
    }

    [Scene("offer-endless")]
    public static void Endless()
    {
        BeginWindow(InfinityPackManager.Rhythm);
        InfinityPackManager.Instance.OpenInfinityPackPanel(false);
    }

    [Scene("offer-bonuses")]
    public static void Bonuses()
    {
        BeginWindow(LimitCumulativeManager.Rhythm);
        var offer = LimitCumulativeManager.Instance;
        // What was bought in a window that ended is another scene's, and would be settled now.
        if (offer.CheckIfNeedReset())
        {
            LimitCumulativeManager.SetLimitCumulativeBuyTimes(0);
            LimitCumulativeManager.SetLastBuyLimitCumulativePackEndTime("");
        }
        if (LimitCumulativeManager.buyTimes == 0)
            offer.OnPaySuccess(offer.GetPack()!);
        offer.OpenLimitCumulativePanel(false);
    }

    [Scene("offer-choice")]
    public static void Choice()
    {
        BeginWindow(ThreeChooseOneManager.Rhythm);
        ThreeChooseOneManager.Instance.OpenThreeChooseOnePanel(false);
    }

    [Scene("offer-choice-four-items")]
    public static void ChoiceOfFourItems()
    {
        var big = ThreeChooseOneManager.Instance.GetConfig()!.item_big;
        (big.rewards, big.originPrice) = ("gems,750;Zuvivi_Pegasus_0,10;Element_SoulEgg_1,5;Mystery_Egg_3,3;Magic_Coin_4_Root,12", "148");
        Choice();
    }

    private static void MoveToToday(OfferPeriod period) =>
        (period.Start, period.End) = (TimeUtils.UtcNow.Date, TimeUtils.UtcNow.Date.AddDays(2));

    private static void BeginWindow(OfferRhythm rhythm) =>
        InnerMetrics.Debug_SetFirstSession(new TimeStamp(TimeUtils.UtcNow.AddDays(-rhythm.DaysAfterFirstLogin)));
}
