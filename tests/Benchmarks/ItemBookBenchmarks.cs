using System.Diagnostics;

namespace Zuvivi.Benchmarks;

/// <summary>The item book with every chain unlocked: opening it, and turning to each of its items.</summary>
internal static class ItemBookBenchmarks
{
    [Benchmark("item-book")]
    public static void Run()
    {
        using var game = new HeadlessHost();
        Globals.Init();
        ItemTable.Load();
        MonsterDefinition.LoadMonsterDefs();
        var manager = UIManager.Create()!;
        RewardsDefination.LoadExcel();
        DiscoveryManager.OnStart();
        NDTaskMgr.LoadTask();
        DiscoveryManager.UnlockAll();
        game.Frames(60);

        DiscoveryBook book = null!;
        var openings = new List<double>();
        for (int i = 0; i < 9; i++)
        {
            // Each opening makes the panel anew, as the first one does.
            manager.CycleAll(isUseTween: false);
            game.Frames(60);
            book.OrNone()?.Object.Destroy();
            game.Frames();
            openings.Add(LongestFrame(game, () =>
                {
                    book = (DiscoveryBook)manager.OpenUIPanel(Menu_ItemsDiscovered.Panel, UILayer.Popup)!;
                    book.InitWhenOpen(MatchObjectDefinition.GetDefinition("Dreamflower_1"));
                }));
        }
        Measure.Print("longest frame while the item book opens, ms", openings.Order().ElementAt(4), 16);
        Measure.Print("  the first time, without the warm-up (see book-openings), ms", openings[0], 250);
        Measure.Print("  bytes allocated in a frame at rest", Measure.Allocated(200, () => game.Frames()), 0);

        double longestTurn = 0;
        int mostAlive = 0;
        foreach (var chain in BookChains.OfGarden())
        {
            longestTurn = Math.Max(longestTurn, LongestFrame(game, () => book.ShowSpecialItem(BookChains.Members(chain).Last(), true)));
            mostAlive = Math.Max(mostAlive, book.Object.GetAllBelow<KitIcon>(includeInactive: true).Count(icon => icon.Item is not null));
        }
        Measure.Print("  longest frame while it turns to each chain, ms", longestTurn, 16);
        Measure.Print("  most live items in it at once (15 chains and a chain of nine)", mostAlive, 24);
    }

    private static double LongestFrame(HeadlessHost game, Action begin)
    {
        double longest = 0;
        for (int frame = 0; frame < 40; frame++)
        {
            long start = Stopwatch.GetTimestamp();
            if (frame == 0)
                begin();
            game.Frames();
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return longest;
    }
}
