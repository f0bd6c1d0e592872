using Zuvivi.Benchmarks;

if (args is ["play", .. var how])
    return CampPlay.Run(how);
// Times are medians in milliseconds. Read the ratios: machines differ, and so do their moods.
Console.WriteLine($"{"what",-66}{"value",10}  {"promise",-10}");
(string Name, Action Run)[] all =
[
    ("drawing", DrawingBenchmarks.Run),
    ("objects", ObjectBenchmarks.Run),
    ("widgets", WidgetBenchmarks.Run),
    ("templates", TemplateBenchmarks.Run),
    ("content", ContentBenchmarks.Run),
    ("saving", SavingBenchmark.Run),
    ("land", LandBenchmarks.Run),
    ("items", ItemBenchmarks.Run),
    ("panels", PanelBenchmarks.Run),
    ("elves", ElfBenchmarks.Run),
    ("effects", EffectBenchmarks.Run),
    ("home", HomeBenchmarks.Run),
];
// Names behind the command run those alone.
foreach (var (name, run) in all)
{
    if (args.Length == 0 || args.Contains(name))
        run();
}
return 0;
