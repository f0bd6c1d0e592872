using System.Diagnostics;
using System.Globalization;
using Zuvivi.Desktop;

namespace Zuvivi.Benchmarks;

/// <summary>
/// Start, frames, panels and memory in the full home with all features running. Each is measured in a process of its own,
/// which starts from the same save. Published (<c>dotnet publish tests/Benchmarks</c>), it is compiled as players get the game.
/// </summary>
internal static class WholeGameBenchmark
{
    private const int Starts = 5;

    /// <param name="args">None for all of it. To profile one step: "save FOLDER", then "start", "frames" or "rounds" with that folder.</param>
    [Benchmark("whole-game")]
    public static int Run(string[] args)
    {
        try
        {
            switch (args)
            {
                case []:
                    return RunAll();
                case ["save", var folder]:
                    FullHome.Save(folder);
                    break;
                case ["start", var folder]:
                    GameStart.Run(folder);
                    break;
                case ["frames", var folder]:
                    TenMinutes.Run(folder);
                    break;
                case ["rounds", var folder]:
                    PanelRounds.Run(folder);
                    break;
                default:
                    throw new InvalidOperationException("Name no step, or save, start, frames or rounds and a folder.");
            }
            return 0;
        }
        catch (Exception error) when (error is HostFailure or InvalidOperationException)
        {
            Console.Error.WriteLine(error.Message);
            return 2;
        }
    }

    private static int RunAll()
    {
        var time = Stopwatch.StartNew();
        var scratch = Directory.CreateTempSubdirectory("zuvivi-whole-game-");
        try
        {
            Console.WriteLine(
                CodeWarmUp.IsCompiledAhead ? "A published build, compiled ahead." : "An ordinary build; players get a published one."
            );
            string full = Path.Combine(scratch.FullName, "full");
            FullHome.Save(full);
            // Whoever has a full home has started the game before, which leaves a start profile.
            string started = CopyOf(full);
            TimeStart(started);
            File.Copy(Path.Combine(started, StartProfile.FileName), Path.Combine(full, StartProfile.FileName));
            var starts = Enumerable.Range(0, Starts).Select(_ => (Full: TimeStart(CopyOf(full)), New: TimeStart(NewFolder()))).ToArray();
            double start = Measure.MedianOf(starts.Select(static pair => pair.Full));
            double newStart = Measure.MedianOf(starts.Select(static pair => pair.New));
            Measure.Print("start of a new game, ms", newStart);
            bool holds =
                Measure.Promise("start to the full home, ms", start, 1500)
                & Measure.Promise("  times a new game's start", start / newStart, 1.5)
                & RunStep("frames", CopyOf(full))
                & RunStep("rounds", CopyOf(full));
            Console.WriteLine($"{(holds ? "All promises hold" : "A promise is missed")} ({time.Elapsed.TotalSeconds:0} s).");
            return holds ? 0 : 1;
        }
        finally
        {
            scratch.Delete(recursive: true);
        }

        string NewFolder() => scratch.CreateSubdirectory(Path.GetRandomFileName()).FullName;

        string CopyOf(string folder)
        {
            string copy = NewFolder();
            foreach (string file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
            {
                var target = new FileInfo(Path.Combine(copy, Path.GetRelativePath(folder, file)));
                target.Directory!.Create();
                File.Copy(file, target.FullName);
            }
            return copy;
        }
    }

    private static double TimeStart(string folder)
    {
        using var child = StartStep("start", folder);
        string output = child.StandardOutput.ReadToEnd();
        child.WaitForExit();
        return child.ExitCode == 0
            ? double.Parse(output, CultureInfo.InvariantCulture)
            : throw new InvalidOperationException("The game didn't start.");
    }

    private static bool RunStep(string step, string folder)
    {
        using var child = StartStep(step, folder);
        bool holds = true;
        while (child.StandardOutput.ReadLine() is { } line)
        {
            Console.WriteLine(line);
            holds &= !line.EndsWith(Measure.Missed, StringComparison.Ordinal);
        }
        child.WaitForExit();
        return holds && child.ExitCode == 0;
    }

    private static Process StartStep(string step, string folder) =>
        Process.Start(
            new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Benchmarks"), ["whole-game", step, folder])
            {
                RedirectStandardOutput = true,
                Environment =
                {
                    ["SDL_VIDEO_DRIVER"] = "offscreen",
                    ["SDL_AUDIO_DRIVER"] = "dummy",
                    [GameStart.LaunchTimeVariable] = Stopwatch.GetTimestamp().ToString(CultureInfo.InvariantCulture),
                },
            }
        )!;
}
