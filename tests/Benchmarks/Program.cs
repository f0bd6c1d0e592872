using Zuvivi.Benchmarks;

if (args is ["play", .. var how])
    return CampPlay.Run(how);
// Times are medians in milliseconds. Read the ratios: machines differ, and so do their moods.
Console.WriteLine($"{"what",-66}{"value",10}  {"promise",-10}");
DrawingBenchmarks.Run();
ObjectBenchmarks.Run();
WidgetBenchmarks.Run();
TemplateBenchmarks.Run();
ContentBenchmarks.Run();
SavingBenchmark.Run();
LandBenchmarks.Run();
PanelBenchmarks.Run();
ElfBenchmarks.Run();
EffectBenchmarks.Run();
return 0;
