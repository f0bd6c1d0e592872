using System.Runtime.CompilerServices;

namespace Zuvivi.Tests;

/// <summary>A loop with a limit, so that a broken game fails its test instead of hanging it.</summary>
internal static class Loop
{
    private const int MostSteps = 10_000;

    public static void While(Func<bool> condition, Action step, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        for (int steps = 0; condition(); steps++)
        {
            if (steps == MostSteps)
                Assert.Fail($"still true after {MostSteps} steps: {what}");
            step();
        }
    }
}
