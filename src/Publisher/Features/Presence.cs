using System.Globalization;

namespace Zuvivi.Publisher;

/// <summary>The game's start and end, and whether the computer's date can be trusted.</summary>
internal sealed class Presence(ServiceSetup setup, ServiceClock clock, ServiceStore store) : IServiceFeature
{
    private const double LongestBusy = 10;

    // Tolerance for clock corrections of a few seconds.
    private static readonly TimeSpan tolerance = TimeSpan.FromMinutes(5);

    // Shorter than any month: a clock that is a month ahead would end the pass and the events that are running.
    private static readonly TimeSpan longestAbsence = TimeSpan.FromDays(27);

    private double? busySince;
    private DateTime? lastFrame;

    /// <summary>The service host, from the game's first call on.</summary>
    public IServiceHost? Host { get; private set; }

    public void AddTo(ServiceTable table)
    {
        table.Do("onCreate", arguments =>
        {
            Host = arguments[0] as IServiceHost;
            if ((ReadTime("latest") ?? ReadTime("visit")) is { } latest)
                clock.Follow(latest);
            CheckClock();
        });
        table.Do("onStart", _ => store.GoOn());
        table.Do("onResume", _ => store.GoOn());
        table.Do("onPause", _ => Save());
        table.Do("onStop", _ => End());
        table.Do("onDestroy", _ => End());
        table.Do("onQuit", _ => Host?.Quit());
        table.Do("onKill", _ =>
        {
            Save();
            Host?.Quit();
        });
        table.Do("showProgressBar", _ => ShowBusy(true));
        table.Do("hideProgressBar", _ => ShowBusy(false));
    }

    public void Tick()
    {
        if (busySince is { } since && clock.Seconds - since >= LongestBusy)
            ShowBusy(false);
        var now = clock.Computer;
        // The date was set while the game runs, perhaps to the right one again. Systems correct their clock by some hours after they start.
        // A doubtful one may be set right by less.
        if (
            lastFrame is { } last
            && (now - last).Duration() > (clock.IsTrusted ? TimeSpan.FromDays(1) : tolerance)
            && !(clock.IsTrusted && IsPlausible(now, last))
        )
        {
            clock.IsTrusted = false;
            CheckClock();
        }
        lastFrame = now;
        if (!clock.IsTrusted)
            return;
        // After a leap ahead a killed game must not start before it.
        bool hasLeapt = now > clock.Latest + tolerance;
        clock.Follow();
        if (hasLeapt)
            Save();
    }

    private static bool IsPlausible(DateTime now, DateTime before) => now >= before - tolerance && now <= before + longestAbsence;

    private void ShowBusy(bool busy)
    {
        busySince = busy ? clock.Seconds : null;
        Host?.ShowBusy(busy);
    }

    private void Save()
    {
        RememberVisit();
        store.WriteNow();
    }

    private void End()
    {
        RememberVisit();
        store.WriteThrough();
    }

    private void CheckClock()
    {
        var (now, before) = (clock.Computer, ReadTime("visit"));
        if (now >= setup.BuiltOn && (before is null || IsPlausible(now, before.Value)))
            Trust();
        else
            Host?.AskDate(
                () => clock.Computer,
                isRight =>
                {
                    if (isRight)
                        Trust();
                }
            );
    }

    private void Trust()
    {
        clock.IsTrusted = true;
        clock.Follow();
        RememberVisit();
    }

    private void RememberVisit()
    {
        if (!clock.IsTrusted)
            return;
        WriteTime("visit", clock.Computer);
        WriteTime("latest", clock.Latest);
    }

    private DateTime? ReadTime(string name) =>
        long.TryParse(store.Fact("", "clock", name), CultureInfo.InvariantCulture, out long seconds)
            ? DateTimeOffset.FromUnixTimeSeconds(seconds).UtcDateTime
            : null;

    private void WriteTime(string name, DateTime time) =>
        store.SetFact("", "clock", name, new DateTimeOffset(time).ToUnixTimeSeconds().ToString(CultureInfo.InvariantCulture));
}
