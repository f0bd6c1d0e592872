namespace Zuvivi.Tests.Playing;

/// <summary>Plays a new camp with the event log on, and checks what the log holds.</summary>
internal static class PlayedEvents
{
    /// <summary>What the first minutes of any new player send.</summary>
    private static readonly string[] expected =
    [
        "LaunchApp",
        "AB_Check_End",
        "login_completed",
        "start",
        "dp_change",
        "currency_set",
        "unlock_fog",
    ];

    /// <summary>What an hour sends besides, with its levels.</summary>
    private static readonly string[] expectedInAnHour =
    [
        "endgame",
        "level_start",
        "level_end",
        "discover",
        "currency_change",
        "star_task_info",
    ];

    private static readonly string[] personal = ["guid=", "roleId=", "friendUID="];

    /// <summary>Returns the log's lines without their times, and the faults found in them.</summary>
    public static (string[] Lines, List<string> Faults) Play(string folder, int minutes)
    {
        string account;
        var faults = new List<string>();
        using (var host = new HeadlessHost(dataFolder: folder))
        {
            NorvikSdk.Use(OwnServices.Open(logsEvents: true));
            AppLoader.StartGame();
            host.FramesUntil(static () => Game.GameState == GameStateID.InLevel);
            new SensiblePlayer { GoesOut = true }.Play(minutes * 60);
            GameUtil.GetUserUid(out account);
            World.Current.TellQuit();
            faults.AddRange(Session.Log.UnexpectedErrors);
        }
        string[] lines =
        [
            .. Directory.GetFiles(folder, "events*.log").OrderDescending().SelectMany(File.ReadLines).Select(line => line.Split(' ', 3)[2]),
        ];
        faults.AddRange(
            expected
                .Concat(minutes >= 60 ? expectedInAnHour : [])
                .Where(name => !lines.Any(line => line.StartsWith($"event {name} ", StringComparison.Ordinal)))
                .Select(name => "never sent: " + name)
        );
        faults.AddRange(lines.Where(line => personal.Append(account).Any(line.Contains)).Select(line => "names the player: " + line));
        return (lines, faults);
    }
}
