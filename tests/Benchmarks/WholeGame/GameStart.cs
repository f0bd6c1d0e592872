using System.Diagnostics;
using System.Globalization;
using Zuvivi.Desktop;

namespace Zuvivi.Benchmarks;

/// <summary>Starts the game as the program does, in a window and at its pace, and prints the milliseconds until the camp is drawn.</summary>
internal static class GameStart
{
    /// <summary>The parent process's timestamp of the launch, so that the runtime's own start counts too.</summary>
    public const string LaunchTimeVariable = "ZUVIVI_LAUNCHED_AT";

    public static void Run(string folder)
    {
        long launched = long.TryParse(Environment.GetEnvironmentVariable(LaunchTimeVariable), CultureInfo.InvariantCulture, out long told)
            ? told
            : Stopwatch.GetTimestamp();
        using var session = new Session(1, new RunningClock(FullHome.NextVisit));
        using var scope = session.Enter();
        DataFolder.Use(folder);
        StartProfile.Begin();
        using var window = new WindowHost(new HostOptions());
        World.Current.FrameBegins += () =>
        {
            if (Game.GameState != GameStateID.InLevel)
                return;
            Console.WriteLine(Stopwatch.GetElapsedTime(launched).TotalMilliseconds.ToString("0", CultureInfo.InvariantCulture));
            Application.Quit();
        };
        window.Run(static () => AppLoader.StartGame());
    }

    private sealed class RunningClock(DateTime start) : Clock
    {
        public override DateTime UtcNow => start.AddSeconds(RealTime);

        public override TimeSpan LocalOffset => TimeSpan.Zero;
    }
}
