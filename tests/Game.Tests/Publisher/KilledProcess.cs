using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Zuvivi.Tests;

/// <summary>This test program started again as a game that is killed in the middle of its work.</summary>
internal static class KilledProcess
{
    private const string folderVariable = "ZUVIVI_KILLED_PROCESS";
    private const string deedVariable = "ZUVIVI_KILLED_AFTER";

    /// <summary>The services' content with one friend.</summary>
    public static Dictionary<string, string> Friend => new() { ["neighbours.json"] = """{"people":[{"uid":"a","invites":true}]}""" };

    /// <summary>Runs such a game to its end.</summary>
    /// <param name="lastDeed">What it does right before: nothing, "set" a value, "pay", take a friend's "gift" or only "ask for gift", or be sent two "grants".</param>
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
        var bench = new Bench(folder, content: Friend);
        bench.Call("mmSetIntValue", "old", 1);
        bench.Call("setFirestore", "play_data", """{"score":1}""");
        bench.Frame(2);
        bench.Services.Store.WaitForWriter();
        bench.Call("setFirestore", "play_data", """{"score":2}""");
        bench.Frame(1);
        string? deed = Environment.GetEnvironmentVariable(deedVariable);
        switch (deed)
        {
            case "set":
                bench.Call("mmSetIntValue", "new", 1);
                bench.Frame();
                bench.Services.Store.WaitForWriter();
                break;
            case "pay":
                bench.Call("pay", 51, "pack");
                break;
            case "gift" or "ask for gift":
                bench.Call("cloudfunction", "social-handle_all_message", """{"msg_type":"invite","op_type":"1"}""");
                bench.Call("cloudfunction", "social-send_gift", """{"friend_uid":"a"}""");
                bench.Services.ClockShift = TimeSpan.FromDays(1);
                bench.Call("cloudfunction", "social-friend_messages", "{}");
                bench.Services.Store.WriteNow();
                bench.Call("cloudfunction", "social-accept_gift", """{"friend_uid":"a"}""");
                // The game pays and saves in the next frame; anything else may be written before.
                if (deed == "gift")
                    bench.Frame();
                bench.Services.Store.WriteNow();
                break;
            case "grants":
                bench.Services.Grant(new() { ["add_gem"] = 1 });
                bench.Services.Grant(new() { ["add_gem"] = 2 });
                break;
        }
        Process.GetCurrentProcess().Kill();
    }
}
