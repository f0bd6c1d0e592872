using Zuvivi.Benchmarks;

ObjectBenchmarks.Run();
WidgetBenchmarks.Run();
