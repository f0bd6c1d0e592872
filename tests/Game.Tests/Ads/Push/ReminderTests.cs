namespace Zuvivi.Tests.Ads;

public sealed class ReminderTests
{
    [TestCase(60, false, 1)]
    [TestCase(60, true, 0)]
    [TestCase(-60, false, 0)]
    public void APushTaskNotifiesOnceWhenItComesDueWithoutFocus(int seconds, bool hasFocus, int told)
    {
        using var bench = new Bench();
        bench.Host.HasFocus = hasFocus;
        Schedule(bench, 10);
        bench.Frame();
        Schedule(bench, seconds);
        bench.Frame(59);
        Assert.That(bench.Host.Asked, Is.Empty);
        bench.Frame(2);
        bench.Host.HasFocus = false;
        bench.Frame(60);
        Assert.That(bench.Host.Asked, Is.EqualTo(Enumerable.Repeat("notify Energy", told)));
    }

    private static void Schedule(Bench bench, int seconds) =>
        bench.Call(
            "setFirestore",
            "push_notification",
            $$"""{"task":[7,{"execTime":"soon"},{"infoType":"Energy","execTime":"{{bench.Clock.UtcNow.AddSeconds(seconds):u}}","title":"Energy","body":"Full"}],"token":"desktop"}"""
        );
}
