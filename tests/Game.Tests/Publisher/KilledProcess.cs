using System.Runtime.CompilerServices;
using System.Threading;

namespace Zuvivi.Tests;

/// <summary>This test program started again as a game that is about to be killed.</summary>
internal static class KilledProcess
{
    public const string Variable = "ZUVIVI_KILLED_PROCESS";
    public const string Ready = "ready to be killed";

#pragma warning disable CA2255 // the test runner owns the entry point
    [ModuleInitializer]
#pragma warning restore CA2255
    internal static void Start()
    {
        if (Environment.GetEnvironmentVariable(Variable) is not { } folder)
            return;
        var bench = new Bench(folder);
        bench.Call("mmSetIntValue", "old", 1);
        bench.Call("setFirestore", "play_data", """{"score":1}""");
        bench.Frame(2);
        bench.Services.Store.WaitForWriter();
        bench.Call("mmSetIntValue", "new", 1);
        bench.Frame(1);
        bench.Call("pay", 51, "pack");
        Console.WriteLine(Ready);
        Thread.Sleep(Timeout.Infinite);
    }
}
