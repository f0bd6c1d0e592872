namespace Zuvivi.Tests.App;

/// <summary>The game's clock: ticks, new days and who is notified of them.</summary>
public class TickTests : GameTest
{
    private readonly List<string> calls = [];

    private static LifeCycleMgr Ticker => LifeCycleMgr.Instance;

    // Sixteenths of a second add up without a rest.
    private static void Frames(int count)
    {
        for (int i = 0; i < count; i++)
        {
            World.Current.RunFrame(1 / 16f);
            Ticker.OnUpdate();
        }
    }

    [TestCase(1, 1, TestName = "The first frame ticks")]
    [TestCase(16, 1)]
    [TestCase(17, 2)]
    [TestCase(16 * 60 + 1, 61)]
    public void Seconds(int frames, int expected)
    {
        Ticker.RegisterEvent(ActionType.PerOneSecond, () => calls.Add("second"));
        Frames(frames);
        Assert.That(calls, Has.Count.EqualTo(expected));
    }

    [Test]
    public void SubscribersAreCalledOnceInTheOrderOfTheirLastSubscription()
    {
        Action a = () => calls.Add("a");
        Action b = () => throw new InvalidOperationException("b fails");
        Action c = () => calls.Add("c");
        foreach (var action in (Action[])[a, b, c, a])
            Ticker.RegisterEvent(ActionType.OnReloadFromSave, action);
        Ticker.RegisterEvent(ActionType.OnReloadFromSave, null, execWhenRegister: true);
        Ticker.UnRegisterEvent(ActionType.OnReloadFromSave, () => calls.Add("never"));
        Session.Log.Expect("b fails");
        Ticker.ExecWhenGameReload();
        Assert.That(string.Join(" ", calls), Is.EqualTo("c a"));

        Ticker.UnRegisterEvent(ActionType.OnReloadFromSave, a);
        Ticker.RegisterEvent(ActionType.OnNewDayStart, a, execWhenRegister: true);
        Assert.That(string.Join(" ", calls), Is.EqualTo("c a a"));
    }

    [Test]
    public void ANewDayBeginsOnce()
    {
        ServerDate.Tell(TimeUtils.UtcNow);
        Ticker.RegisterEvent(ActionType.OnNewDayStart, () => calls.Add("day"));
        Frames(20);
        Assert.That(calls, Is.Empty, "the day of the start isn't new");
        Clock.Advance(TimeSpan.FromDays(1));
        Frames(40);
        Assert.That((calls.Count, LifeCycleMgr.IsNewDay), Is.EqualTo((1, true)));
    }

    [Test]
    public void NothingTicksWhileTimeIsPaused()
    {
        Frames(1);
        Ticker.RegisterEvent(ActionType.PerOneSecond, () => calls.Add("second"));
        Session.Clock.TimeScale = 0;
        Frames(40);
        Assert.That(calls, Is.Empty);
    }
}
