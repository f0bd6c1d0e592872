using System.Reflection;
using Zuvivi.Benchmarks;

var all = typeof(BenchmarkAttribute)
    .Assembly.GetTypes()
    .SelectMany(type => type.GetMethods(BindingFlags.Public | BindingFlags.Static))
    .Where(method => method.IsDefined(typeof(BenchmarkAttribute)))
    .Select(method => (method.GetCustomAttribute<BenchmarkAttribute>()!.Name, Method: method, IsLongRun: method.GetParameters().Length > 0))
    .OrderBy(benchmark => benchmark.Name, StringComparer.Ordinal)
    .ToList();

if (args is [var first, .. var how] && all.Find(benchmark => benchmark.IsLongRun && benchmark.Name == first).Method is { } longRun)
    return longRun.CreateDelegate<Func<string[], int>>()(how);
if (args.Except(all.Select(benchmark => benchmark.Name)).FirstOrDefault() is { } unknown)
{
    Console.Error.WriteLine($"There is no benchmark \"{unknown}\", only {string.Join(", ", all.Select(benchmark => benchmark.Name))}.");
    return 2;
}

// Times are medians in milliseconds. Read the ratios: machines differ, and so does their load.
Console.WriteLine($"{"what", -66}{"value", 10}  {"promise", -10}");

// Names behind the command run those alone.
foreach (var benchmark in all.Where(benchmark => !benchmark.IsLongRun && (args.Length == 0 || args.Contains(benchmark.Name))))
    benchmark.Method.CreateDelegate<Action>()();
return 0;
