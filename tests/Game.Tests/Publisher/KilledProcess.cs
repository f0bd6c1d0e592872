using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Zuvivi.Tests;

/// <summary>This test program started again as a game that is killed in the middle of its work.</summary>
internal static class KilledProcess
{
    private const string folderVariable = "ZUVIVI_KILLED_PROCESS";
    private const string deedVariable = "ZUVIVI_KILLED_AFTER";

    /// <summary>Runs such a game to its end.</summary>
    /// <param name="lastDeed">What it does right before: nothing, "set" a value, or "pay".</param>
    public static void Run(string folder, string lastDeed = "")
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!)
        {
            Environment = { [folderVariable] = folder, [deedVariable] = lastDeed },
        };
        using var child = Process.Start(start)!;
        child.WaitForExit();
    }

#pragma warning disable CA2255 // the test runner owns the entry point
    [ModuleInitializer]
#pragma warning restore CA2255
    internal static void Start()
    {
        if (Environment.GetEnvironmentVariable(folderVariable) is not { } folder)
            return;
        var bench = new Bench(folder);
        bench.Call("mmSetIntValue", "old", 1);
        bench.Call("setFirestore", "play_data", """{"score":1}""");
        bench.Frame(2);
        bench.Services.Store.WaitForWriter();
        bench.Call("setFirestore", "play_data", """{"score":2}""");
        bench.Frame(1);
        switch (Environment.GetEnvironmentVariable(deedVariable))
        {
            case "set":
                bench.Call("mmSetIntValue", "new", 1);
                bench.Frame();
                bench.Services.Store.WaitForWriter();
                break;
            case "pay":
                bench.Call("pay", 51, "pack");
                break;
        }
        Process.GetCurrentProcess().Kill();
    }
}
