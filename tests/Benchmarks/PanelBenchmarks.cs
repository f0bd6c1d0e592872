namespace Zuvivi.Benchmarks;

/// <summary>A window with 30 live items on cards, some 300 widgets, and a list of 200 behind it.</summary>
internal static class PanelBenchmarks
{
    private const string Cards = "Bench_Cards";

    [Benchmark("panels")]
    public static void Run()
    {
        using var game = new HeadlessHost();
        Globals.Init();
        ItemTable.Load();
        var manager = UIManager.Create()!;
        Templates.FromPattern("Window_Cards", Cards, fill: made => made.Add<CardPanel>());
        game.Frames(60);
        double empty = Measure.Median(200, () => game.Frames());

        // Each opening makes the panel anew, as the first one does.
        var worst = new List<double>();
        for (int i = 0; i < 9; i++)
        {
            double longest = Measure.Median(1, () => { }) + Time(() => manager.OpenUIPanel(Cards, UILayer.Popup));
            for (int frame = 0; frame < 40; frame++)
                longest = Math.Max(longest, Time(() => game.Frames()));
            worst.Add(longest);
            if (i == 8)
                break;
            manager.CloseUIPanel(Cards);
            game.Frames(90);
            Session.Of<UIManager.State>().Kept.Clear();
        }
        worst.Sort();
        Measure.Print("longest frame while a window of 30 live cards opens, ms", worst[4], 16);
        game.Frames(120);
        Measure.Print("  a frame at rest, ms", Measure.Median(200, () => game.Frames()) - empty, 0.3);
        Measure.Print("  bytes allocated in it", Measure.Allocated(200, () => game.Frames()), 0);

        var view = World.Current.FindFirst<ScrollView>()!;
        double slowest = 0;
        double sum = 0;
        for (int frame = 0; frame < 200; frame++)
        {
            double time = Time(() =>
            {
                view.MoveBy(new Vector2(0, 25));
                game.Frames();
            });
            sum += time;
            slowest = Math.Max(slowest, time);
        }
        Measure.Print("  a frame while it scrolls, ms", sum / 200, 4);
        Measure.Print("  the longest of them, ms", slowest, 16);
    }

    private static double Time(Action call)
    {
        long start = System.Diagnostics.Stopwatch.GetTimestamp();
        call();
        return System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private sealed class CardPanel : PopupUIBase
    {
        private const int Count = 200;

        public override void InitPanel()
        {
            base.InitPanel();
            _uiCycleType = UICycleType.Destory;
            var kinds = MatchObjectDefinition.Definitions.Values.Where(kind => kind.HasChain).Select(kind => kind.TemplateName).ToArray();
            var rows = Object.Find("Rows")!.Get<UICustom_WrapContent>()!;
            rows.InitWrapContent(-Count / 6, 0);
            rows.Fill = (row, _, index) =>
            {
                for (int i = 0; i < row.Children.Count; i++)
                    row.Children[i].Get<Common_Card>()!.SetInfo(kinds[(-index * 6 + i) % kinds.Length], i + 1);
            };
        }
    }
}
