using Zuvivi.Tests.App;
using Zuvivi.Tests.Hud;
using static Zuvivi.Tests.Events.EventFlow;

namespace Zuvivi.Tests.Events;

public sealed class EventScheduleTests : SavedGameTest
{
    [Test]
    public void EventsAreAnnouncedRunAndEndByTheClock()
    {
        using var game = StartOpenAt(Folder, "2027-01-04 00:01");
        foreach (
            var (time, listed) in new[]
            {
                ("2027-01-04 11:59", "Otters?"),
                ("2027-01-04 12:00:01", "Otters"),
                ("2027-01-07 11:59", "Otters"),
                ("2027-01-07 12:00:01", "Fair?"),
                ("2027-01-08 00:00:01", "Fair"),
                ("2027-01-10 23:59", "Fair"),
                ("2027-01-11 00:00:01", "Moles?"),
                ("2027-02-02 09:00", "Otters"),
                ("2027-01-26 09:00", "Bees"),
                ("2027-10-20 09:00", "Moles"),
                ("2027-10-21 13:00", "Halloween? Kites?"),
                ("2027-10-22 09:00", "Halloween Kites"),
                // The list stays until all its events have ended.
                ("2027-10-26 09:00", "Halloween"),
                ("2027-11-01 00:00:01", "Bees?"),
            }
        )
        {
            game.GoTo(time);
            Assert.That(Listed(), Is.EqualTo(listed), time);
        }
        Assert.That(EventConfigRecorder.GetPlayerEventTag(), Is.EqualTo("C"));
    }

    [Test]
    public void EveryWeekHasTwoEventsAndEveryYearAllSixTypes()
    {
        using var game = StartOpenAt(Folder, "2027-01-05 09:00");
        var types = new HashSet<(int Year, KXEventType Type)>();
        for (var monday = At("2027-01-04"); monday.Year <= 2040; monday = monday.AddDays(7))
        {
            foreach (var time in new[] { monday.AddDays(1.5), monday.AddDays(5.5) })
            {
                // As at a new start of the game, so that a long event doesn't hold the list.
                KXEventManager.CurrentEventConfigDict.Clear();
                game.GoTo(TimeUtils.ToUtcTimeStr(time));
                var running = KXEventManager.GetAllEventName().FindAll(static name => KXEventManager.GetActiveInfo(name)!.IsStart);
                Assert.That(running.Count(static name => name != "Halloween"), Is.EqualTo(1), $"{time:u}: {Listed()}");
                types.UnionWith(running.Select(name => (monday.Year, KXEventManager.GetEventType(name))));
            }
        }
        Assert.That(types, Has.Count.EqualTo(14 * 6));
    }

    [Test]
    public void NewPlayersGetTheirTwoEventsOnceAndKeepTheirRecords()
    {
        using var first = LevelFlow.StartWithLevelsWon(Folder, 3);
        first.GoTo("2027-01-05 09:00");
        Assert.That(Listed(), Is.Empty);
        first.Run("place Zuvivi_Grass_3_Root 2; place Zuvivi_Grass_2_Root; wait 4");
        Assert.That(Listed(), Is.EqualTo("Clover?"), $"power {DrawnObject.GetCampZuviviPower()}");
        first.GoTo("2027-01-05 11:05");
        Assert.That(Listed(), Is.EqualTo("Clover"));
        EventRecorder.SetScore("Clover", 70);
        first.GoTo("2027-01-08 09:05");
        KXEventManager.CheckNewPlayerEvent(true);
        first.Run("wait 7");
        Assert.That((Listed(), EventRecorder.GetScore("Clover")), Is.EqualTo(("", 70)), "Picnic waits for power and level");

        first.Run("place Zuvivi_Grass_4_Root 1; finish 4; wait 4");
        Assert.That((Listed(), EventConfigRecorder.GetPlayerEventTag()), Is.EqualTo(("Fair Picnic?", "C")));
        first.GoTo("2027-01-14 09:00");
        Assert.That(Listed(), Is.EqualTo("Moles"));
    }

    [Test]
    public void ANewPlayersEventIsScheduledAnewWhenTheClockWasAYearAhead()
    {
        using var game = LevelFlow.StartWithLevelsWon(Folder, 3);
        game.GoTo("2028-01-05 09:00");
        game.Run("place Zuvivi_Grass_3_Root 2; place Zuvivi_Grass_2_Root; wait 4");
        Assert.That(Listed(), Is.EqualTo("Clover?"));
        game.GoTo("2027-01-05 09:00");
        Assert.That(Listed(), Is.EqualTo("Clover?"));
        game.GoTo("2027-01-05 11:05");
        Assert.That(Listed(), Is.EqualTo("Clover"));
    }

    [Test]
    public void AnOldPlayerGetsTheExtraEventAndTheLowerVersionOfTwoEntriesWins()
    {
        using var game = StartOpenAt(Folder, "2027-01-05 09:00");
        KXEventManager.CurrentEventConfigDict.Clear();
        DrawnObject.CheatZuviviPowerTo(4000);
        KXEventManager.LoadConfig(
            Json.Write(
                new[] { ("1.5.0", 1), ("1.4.0", 3), ("1.4.0", 2), ("99.0.0", 1) }
                    .Index()
                    .ToDictionary(
                        static entry => $"e{entry.Index}",
                        static entry => new ActiveInfo
                        {
                            activeName = "Halloween",
                            extraActive = "Picnic",
                            btnIndex = 3,
                            open_version = entry.Item.Item1,
                            times = [ActiveTime.Of(At("2027-01-01"), At("2027-01-02"), At("2027-01-10").AddDays(entry.Item.Item2))],
                        }
                    )
            )
        );
        Assert.That(
            (Listed(), KXEventManager.GetActiveInfo("Halloween")!.GetEndTimeWhenIsRun()),
            Is.EqualTo(("Halloween Picnic Otters", At("2027-01-12")))
        );
    }

    [TestCase("\"levelID\":\"Level_Event_Moles\"", "\"levelID\":\"Level_Event_Voles\"", "no row for Level_Event_Voles")]
    [TestCase("\"progressSetting\"", "\"progress\"", "progressSetting has 0 levels")]
    [TestCase("Zuvivi_Rock_Nest", "Zuvivi_Rock_Nets", "no item is called \"Zuvivi_Rock_Nets\"")]
    [TestCase("\"mainSetting\":{", "\"mainSetting\":[", "Moles is left out")]
    public void AnEventWithIncompleteSettingsIsLeftOutAndReportedOnce(string good, string bad, string report)
    {
        using var game = StartOpenAt(Folder, "2027-01-05 09:00");
        RemoteConfig.Instance.remoteJsonConfig["Moles"] = KXEventManager
            .GetEventConfigJson("Moles")
            .Replace(good, bad, StringComparison.Ordinal);
        Session.Log.Expect(report);
        game.GoTo("2027-01-12 09:00");
        game.Run("wait 7");
        Assert.That((Listed(), EventRecorder.Contains("Moles")), Is.EqualTo(("", false)));
    }
}
