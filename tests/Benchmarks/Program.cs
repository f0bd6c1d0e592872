using Zuvivi.Benchmarks;

ObjectBenchmarks.Run();
TemplateBenchmarks.Run();
SavingBenchmark.Run();
