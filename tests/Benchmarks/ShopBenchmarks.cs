namespace Zuvivi.Benchmarks;

/// <summary>The coin shop in a new player's camp: its badge counts, and its opening.</summary>
internal static class ShopBenchmarks
{
    [Benchmark("shop")]
    public static void Run()
    {
        Measure.Print("longest frame while the shop first opens and fills each tab, CPU ms", OpenEachTab(out double badges), 16);
        Measure.Print("  badge counts at a change of currency, ms", badges, 0.1);
    }

    private static double OpenEachTab(out double badges)
    {
        string folder = Directory.CreateTempSubdirectory("zuvivi").FullName;
        double longest = 0;
        using (var game = new HeadlessHost(dataFolder: folder))
        {
            AppLoader.StartGame(false);
            game.FramesUntil(static () => Game.GameState == GameStateID.InLevel);
            Game.DailyQuestManager!.Enable();
            // As in the desktop game, where the code is compiled and the garbage of loading is gone before the first click.
            Desktop.CodeWarmUp.Start().Join();
            game.Frames(120);
            GC.Collect();
            Time(static () => UberShopSystem.OpenUberShop(ShowUIType.AddFirst));
            for (int tab = Component_UberShop.EggTab; tab <= Component_UberShop.BuildTab; tab++)
                Time(() => ((Component_UberShop)UIManager.GetCurrentActiveUI()!).OnTabClicked(tab));
            badges = Measure.Median(500, Currencies.UpdateShopPips);

            void Time(Action click)
            {
                for (int frame = 0; frame < 40; frame++)
                {
                    double start = ThreadClock.Milliseconds;
                    if (frame == 0)
                        click();
                    game.Frames();
                    longest = Math.Max(longest, ThreadClock.Milliseconds - start);
                }
            }
        }
        Directory.Delete(folder, recursive: true);
        return longest;
    }
}
