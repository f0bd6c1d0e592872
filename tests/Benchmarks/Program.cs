using Zuvivi.Benchmarks;

SavingBenchmark.Run();
