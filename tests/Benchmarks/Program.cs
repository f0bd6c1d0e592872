using Zuvivi.Benchmarks;

ObjectBenchmarks.Run();
