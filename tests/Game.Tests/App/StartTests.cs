namespace Zuvivi.Tests;

/// <summary>The app's services started on a data folder, as often as a test likes.</summary>
public class StartTests
{
    private sealed record Visit(string User, string Device, bool IsFirst, double? Remaining);

    [Test]
    public void ASecondStartKeepsIdsAndTimers()
    {
        using var folder = new TestFolder();
        var clock = new ManualClock();
        var first = Start(folder.Path, clock, () => QVServices.GetTimerService.AddTimer(new TimerData("egg", default, 3600), true));
        clock.Advance(TimeSpan.FromMinutes(30));
        var second = Start(folder.Path, clock);

        Assert.That(first, Is.EqualTo(new Visit(second.User, second.Device, true, 3600)));
        Assert.That(second.User, Has.Length.EqualTo(32));
        Assert.That(second.Device, Has.Length.EqualTo(32).And.Not.EqualTo(second.User));
        Assert.That(second.IsFirst, Is.False);
        Assert.That(second.Remaining, Is.EqualTo(1800).Within(1));
    }

    [Test]
    public void ADamagedMapOfIdsStartsEmpty()
    {
        using var folder = new TestFolder();
        var clock = new ManualClock();
        var first = Start(folder.Path, clock, () => QVServices.GetDB.SetString("sttg/id/idmap", "{\"qvdevice_id\":", flush: true));
        var second = Start(folder.Path, clock, error: "map of ids");
        Assert.That(second.User, Is.EqualTo(first.User));
        Assert.That(second.Device, Has.Length.EqualTo(32).And.Not.EqualTo(first.Device));
    }

    private static Visit Start(string folder, ManualClock clock, Action? play = null, string? error = null)
    {
        using var host = new HeadlessHost(clock: clock, dataFolder: folder);
        if (error is not null)
            Session.Log.Expect(error);
        int ready = 0;
        QVServices.Init(() => ready++);
        Assert.That((QVServices.IsReady, ready), Is.EqualTo((true, 1)));
        play?.Invoke();
        var ids = ServiceLocator.Instance.GetService<IIDService>()!;
        var visit = new Visit(ids.GetLintrovaUserID(), ids.GetQVDeviceID(), QVServices.GetUserService.IsFirstInstall(),
            QVServices.GetTimerService.GetTimer("Egg")?.RemainingTime);
        Assert.That(Session.Log.UnexpectedErrors, Is.Empty);
        Assert.That(Session.Log.StillExpected, Is.Empty);
        return visit;
    }
}
