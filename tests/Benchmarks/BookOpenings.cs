using System.Runtime;
using Zuvivi.Desktop;

namespace Zuvivi.Benchmarks;

/// <summary>
/// The slowest frame, in CPU time, while the books open in a running camp: the creature book with 150 elves of one breed,
/// the item book with every chain. The warm-up runs first, as in the program; "cold" leaves it out.
/// </summary>
internal static class BookOpenings
{
    [Benchmark("book-openings")]
    public static int Run(string[] args)
    {
        using var host = new HeadlessHost();
        AppLoader.StartGame(false);
        host.FramesUntil(() => Game.GameState == GameStateID.InLevel);
        if (!args.Contains("cold"))
            WarmUp(host);
        var script = new CommandScript("open D; place Zuvivi_Grass_2_Root 150; book-unlock; wait 5", Console.WriteLine);
        script.Start();
        host.FramesUntil(() => script.IsDone);
        Slowest("no book open", static _ => { });
        for (int opening = 1; opening <= 2; opening++)
        {
            Open($"creature book, opening {opening}", InLevel_UIEventHandler.ShowZuviviBook);
            var book = (ElvesBookView)UIManager.GetCurrentActiveUI()!;
            Slowest("  scrolling to its end", frame => book.contentScrollView.DragPosition = new(frame / 59f, 0));
            Close();
            Open($"item book, opening {opening}", static () =>
                DiscoveryManager.OpenDiscoveryMenu(MatchObjectDefinition.GetDefinition("Dreamflower_1"))
            );
            Close();
        }
        Open("album, opening 1", static () => UIManager.Instance!.OpenUIPanel(UIPanel_Card.Template));
        return 0;

        void Open(string what, Action open) => Slowest(what, frame =>
            {
                if (frame == 0)
                    open();
            });

        void Close()
        {
            UIManager.Instance!.CloseAllUI(progressCB: true);
            host.Frames(60);
        }

        void Slowest(string what, Action<int> before)
        {
            (double Time, int Frame, long Compiled) slowest = default;
            for (int frame = 0; frame < 60; frame++)
            {
                long compiled = JitInfo.GetCompiledMethodCount(currentThread: true);
                double start = ThreadClock.Milliseconds;
                before(frame);
                host.Frames();
                double time = ThreadClock.Milliseconds - start;
                if (time > slowest.Time)
                    slowest = (time, frame, JitInfo.GetCompiledMethodCount(currentThread: true) - compiled);
            }
            Measure.Print($"{what}, ms (frame {slowest.Frame}, {slowest.Compiled} methods compiled)", slowest.Time, 16);
        }
    }

    // The garbage collector stops all threads, so the warm-up's allocations can hold up the player's frames.
    private static void WarmUp(HeadlessHost host)
    {
        var (paused, memory, longest) = (GC.GetTotalPauseDuration(), Environment.WorkingSet, TimeSpan.Zero);
        for (var thread = CodeWarmUp.Start(); !thread.Join(16); paused = GC.GetTotalPauseDuration())
        {
            host.Frames();
            if (GC.GetTotalPauseDuration() - paused is var pause && pause > longest)
                longest = pause;
        }
        Measure.Print("longest GC pause during the warm-up, wall-clock ms", longest.TotalMilliseconds);
        Measure.Print("  working set gained, MB", (Environment.WorkingSet - memory) / 1e6);
    }
}
