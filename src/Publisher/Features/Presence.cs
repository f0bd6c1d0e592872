using System.Globalization;

namespace Zuvivi.Publisher;

/// <summary>The game's start and end, and whether the computer's date can be trusted.</summary>
internal sealed class Presence(ServiceSetup setup, ServiceClock clock, ServiceStore store) : IServiceFeature
{
    private const double LongestBusy = 10;

    // Tolerance for clock corrections of a few seconds.
    private static readonly TimeSpan tolerance = TimeSpan.FromMinutes(5);
    private static readonly TimeSpan longestAbsence = TimeSpan.FromDays(60);

    private double? busySince;

    /// <summary>The service host, from the game's first call on.</summary>
    public IServiceHost? Host { get; private set; }

    public void AddTo(ServiceTable table)
    {
        table.Do("onCreate", arguments =>
        {
            Host = arguments[0] as IServiceHost;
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
    }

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
        var now = clock.Computer;
        var before = long.TryParse(store.Fact("", "clock", "visit"), CultureInfo.InvariantCulture, out long seconds)
            ? DateTimeOffset.FromUnixTimeSeconds(seconds).UtcDateTime
            : (DateTime?)null;
        if (now >= setup.BuiltOn && (before is null || (now >= before - tolerance && now <= before + longestAbsence)))
            Trust();
        else
            Host?.AskDate(now, isRight =>
            {
                if (isRight)
                    Trust();
            });
    }

    private void Trust()
    {
        clock.IsTrusted = true;
        RememberVisit();
    }

    private void RememberVisit()
    {
        if (clock.IsTrusted)
            store.SetFact("", "clock", "visit", new DateTimeOffset(clock.Computer).ToUnixTimeSeconds().ToString(CultureInfo.InvariantCulture));
    }
}
