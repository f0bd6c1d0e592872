/*
 * Checks the rules that analytics senders keep beyond their wire text: absent values, empty names,
 * common fields, one-time marks and milestones. Each test makes an EventSpy, which installs itself
 * as the publisher services in its constructor, then triggers senders through During or
 * NamesDuring and compares what was caught. Saved metrics and remote values are set before the
 * sender runs, since they decide what is sent.
 */
using Zuvivi.Tests.Persistence;
using Zuvivi.Tests.Worlds;

namespace Zuvivi.Tests.Ads;

public sealed class SenderTests : GameTest
{
    [Test]
    public void AnAbsentValueIsReportedOnceAndSendsNothing()
    {
        var spy = new EventSpy();
        Session.Log.Expect("Level_Start error!");
        Assert.That(spy.NamesDuring(() => QVAnalyticsHelper.Level_Start(1, null!, 5)), Is.EqualTo(["GameLogError"]));
        // The same failing call again sends neither the event nor another GameLogError.
        Assert.That(spy.During(() => QVAnalyticsHelper.Level_Start(1, null!, 5)), Is.Empty);
        Session.Log.Expect("Sdk_TrackEvent error!");
        Assert.That(spy.NamesDuring(() => QVAnalyticsHelper.Sdk_TrackEvent("e", new() { ["a"] = null! })), Is.EqualTo(["GameLogError"]));
    }

    [Test]
    public void AnEventWithoutANameIsNotSent([Values(null, "")] string? name) =>
        Assert.That(new EventSpy().During(() => QVAnalyticsHelper.TrackSimpleEvent(name, "text")), Is.Empty);

    /// <summary>
    /// The event's own total_gems of 9 becomes the common 0 but stays in first place; the common
    /// fields it lacks follow after a.
    /// </summary>
    [Test]
    public void CommonFieldsOverwriteAnEventsKeyInPlace() =>
        Assert.That(
            new EventSpy().During(() => QVAnalyticsHelper.CustomSendEvent("e", new() { ["total_gems"] = "9", ["a"] = "1" }))[0],
            Does.StartWith("e total_gems,0,a,1,guid,")
        );

    /// <summary>
    /// The save key decides, not the event name, so "second" is held back by the mark that "first"
    /// left.
    /// </summary>
    [Test]
    public void OneTimeEventsShareTheMarkOfTheirSaveKey() =>
        Assert.That(
            new EventSpy().NamesDuring(() =>
            {
                QVAnalyticsHelper.TrackSimpleEventOnlyOnce("first", "key");
                QVAnalyticsHelper.TrackSimpleEventOnlyOnce("second", "key");
            }),
            Is.EqualTo(["first"])
        );

    /// <summary>
    /// The average is paid / purchases, as in 5 / 2 = 2.5. Purchases with nothing paid give 0.99,
    /// and no purchases give 0.
    /// </summary>
    [TestCase(0, 0f, "0")]
    [TestCase(2, 0f, "0.99")]
    [TestCase(2, 5f, "2.5")]
    public void TheAverageOrderPriceIsAUserProperty(int purchases, float paid, string average)
    {
        var spy = new EventSpy();
        (InnerMetrics.NumPurchasesMade, InnerMetrics.TotalPurchasePrice) = (purchases, paid);
        QVAnalyticsHelper.OnEnterCampSetUserPropertys();
        Assert.That((spy.Properties.Count, spy.Properties["avg_order_price"]), Is.EqualTo((10, average)));
    }

    /// <summary>
    /// Whole days count: 191 hours are still day 7, while 167 hours are day 6 and 192 are day 8,
    /// which send nothing.
    /// </summary>
    [TestCase(7 * 24 - 1)]
    [TestCase(7 * 24 + 23, "event_day_7")]
    [TestCase(8 * 24)]
    [TestCase(30 * 24, "event_day_30")]
    public void DayMilestonesAreSentOnceAndOnlyOnTheirDay(int hours, params string[] sent)
    {
        var spy = new EventSpy();
        InnerMetrics.Debug_SetFirstSession(new TimeStamp(-hours * 3600));
        Assert.That(spy.NamesDuring(AdjustEvents.OnLaunch), Is.EqualTo(sent));
        Assert.That(spy.During(AdjustEvents.OnLaunch), Is.Empty);
    }

    /// <summary>
    /// Eight openings are joined by spaces, so an opening without an event is an empty place: the
    /// events belong to the fifth and the seventh. At 72 hours they still count, at 73 no longer.
    /// </summary>
    [TestCase(72, "    event_chest_open5plus  event_chest_open7plus ")]
    [TestCase(73, "       ")]
    public void ChestMilestonesCountInTheFirstThreeDays(int hours, string sent)
    {
        var spy = new EventSpy();
        InnerMetrics.Debug_SetFirstSession(new TimeStamp(-hours * 3600));
        Assert.That(
            string.Join(' ', Enumerable.Range(0, 8).Select(_ => string.Concat(spy.NamesDuring(AdjustEvents.OnChestOpenedWithGem)))),
            Is.EqualTo(sent)
        );
        // The count goes on even when the milestones are too late to be sent.
        Assert.That(InnerMetrics.ChestOpenWithGem, Is.EqualTo(8));
    }

    [Test]
    public void RemoteValuesChooseTheLevelsOfMilestones()
    {
        var spy = new EventSpy();
        SaveHost.Open();
        Meadow.PutTable("Levels", "Level ID,Ver,Is a Home Area", "Level_Home,1,x", "Level_1_1,1,");
        Meadow.PutTable("LevelIndex", "Level ID,Challenge Level ID", "Level_1_1,");
        Meadow.PutTable("LevelPage", "Level Capacity,Page Pixel Size,Page Offset,Page Template,Level Local Position", "2,100,0,,");
        LevelDataManager.LoadLevelData();
        // The index exists only once the tables are loaded. Both remote values name the same
        // level, so completing it sends two milestones, each of them once.
        spy.Remote["sent_event_level1"] = spy.Remote["sent_event_level3"] = LevelDataManager.LevelData["Level_1_1"]!.LevelIndex;
        Assert.That(
            spy.NamesDuring(() => AdjustEvents.OnLevelComplete("Level_1_1")),
            Is.EqualTo(["event_level_1_complete", "event_level_10_complete"])
        );
        Assert.That(spy.During(() => AdjustEvents.OnLevelComplete("Level_1_1")), Is.Empty);
    }
}
