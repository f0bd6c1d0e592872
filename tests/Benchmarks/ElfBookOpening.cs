using System.Diagnostics;

namespace Zuvivi.Benchmarks;

/// <summary>The slowest frame while the creature book opens with 150 elves of one breed, and while its row scrolls to the end.</summary>
internal static class ElfBookOpening
{
    [Benchmark("elf-book")]
    public static int Run(string[] args)
    {
        var folder = Directory.CreateTempSubdirectory("zuvivi");
        using (var host = new HeadlessHost(dataFolder: folder.FullName))
        {
            AppLoader.StartGame(false);
            host.FramesUntil(() => Game.GameState == GameStateID.InLevel);
            var script = new CommandScript("place Zuvivi_Grass_2_Root 150; wait 1", Console.WriteLine);
            script.Start();
            host.FramesUntil(() => script.IsDone);
            Measure("closed", _ => { });
            for (int opening = 1; opening <= 3; opening++)
            {
                Measure($"opening {opening}", frame =>
                {
                    if (frame == 0)
                        InLevel_UIEventHandler.ShowZuviviBook();
                });
                var book = (ElvesBookView)UIManager.GetCurrentActiveUI()!;
                Measure("scrolling", frame => book.contentScrollView.DragPosition = new(frame / 59f, 0));
                book.ClickCloseBtnEvent();
                host.Frames(40);
            }

            void Measure(string what, Action<int> before)
            {
                double slowest = 0;
                for (int frame = 0; frame < 60; frame++)
                {
                    long start = Stopwatch.GetTimestamp();
                    before(frame);
                    host.Frames(1);
                    slowest = Math.Max(slowest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                }
                Console.WriteLine($"{what}: slowest frame {slowest:0.0} ms");
            }
        }
        folder.Delete(recursive: true);
        return 0;
    }
}
