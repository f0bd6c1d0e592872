namespace Zuvivi.Benchmarks;

/// <summary>
/// Marks a static method as a group of measurements. One that takes the command line's arguments and returns the exit
/// code is a long run, which starts only by its name.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class BenchmarkAttribute(string name) : Attribute
{
    public string Name => name;
}
