using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Events;

public sealed class EventRecorderTests : SavedGameTest
{
    [Test]
    public void RecordsSurviveARestartAndTheDaysFlagsDoNot()
    {
        using var game = new RunningGame(Folder).StartUp();
        EventRecorder.SetScore("", 5);
        Assert.That(EventRecorder.HasEventRecord(), Is.False, "an event without a name has no record");
        EventRecorder.SetData("Otters", "eventShipPoints", 40);
        EventRecorder.SetPoint("Otters", 7);
        EventRecorder.SetSingleCornPoint("Hens", "12", 30);
        EventRecorder.SetTwinEventPortalObjectNames("Hens", ["a", "b"]);
        EventRecorder.SetEventScorePackBuyRecord("Hens", 7, true);
        DayRecorder.Instance.SetToday_TrackEventCanPlayState("Hens", true);
        Assert.That(DayRecorder.Instance.GetToday_TrackEventCanPlayState("Hens"), Is.True);

        using var again = game.Restart(TimeSpan.FromDays(1));
        Assert.That(
            (
                EventRecorder.GetShipEventPoint("Otters"),
                EventRecorder.GetPoint("Otters"),
                EventRecorder.GetData("Otters", "eventShipPoints")
            ),
            Is.EqualTo((40, 40, ""))
        );
        Assert.That(
            (
                EventRecorder.GetSingleCornPoint("Hens", "12"),
                EventRecorder.GetTwinEventPortalObjectNames("Hens").Count,
                EventRecorder.GetData("Hens", "eventPack2_buyRecord_Pack07")
            ),
            Is.EqualTo((30, 2, "True"))
        );
        Assert.That(
            (
                EventRecorder.HasEventRecord("Otters", "Hens"),
                EventRecorder.HasEventRecord("Otters"),
                DayRecorder.Instance.GetToday_TrackEventCanPlayState("Hens")
            ),
            Is.EqualTo((false, true, false))
        );
    }
}
