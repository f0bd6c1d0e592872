using System.Globalization;
using System.Text;
using System.Text.Json.Nodes;

namespace Zuvivi.Publisher;

/// <summary>Stores the game's reports: faults and events in a bounded log, the player's feedback as text files.</summary>
internal sealed class Reports(ServiceSetup setup, ServiceStore store, ServiceClock clock) : IServiceFeature
{
    // Two files of this size: the running one and the one before it.
    private const int LongestLog = 500_000;

    // Account ids, and the camp's name, which the player typed.
    private static readonly HashSet<string> personal = new(
        [
            "guid",
            "g_guid",
            "roleId",
            "friendUID",
            "name",
            "gpId",
            "fbId",
            "local_gpId",
            "local_fbId",
            "server_googelId",
            "local_GoogleId",
            "server_facebookId",
            "local_FacebookId",
        ],
        StringComparer.OrdinalIgnoreCase
    );

    public void AddTo(ServiceTable table)
    {
        table.Do("logError", arguments => Write("error " + arguments.Text(0)));
        table.Do("trackEvent", arguments => Track("event " + arguments.Text(0), Pairs(arguments.Text(1))));
        table.Do("setUserProperty", arguments => Track("property", [(arguments.Text(0), arguments.Text(1))]));
        table.Do("saveUserAttribute", arguments =>
            Track(
                "attributes",
                (ServiceJson.Object(arguments.Text(0)) ?? []).Select(member => (member.Key, member.Value?.ToString() ?? ""))
            )
        );
        table.Do("trackScreen", arguments => Track("screen", [(arguments.Text(0), arguments.Text(1))]));
        table.Functions["admin-app_feedback"] = request =>
        {
            KeepLetter($"{request["body"]}\n\n{request["info"]}\n");
            return new JsonObject { ["result"] = "ok" };
        };
    }

    private static IEnumerable<(string, string)> Pairs(string data)
    {
        var parts = data.Split(',');
        for (int i = 0; i + 1 < parts.Length; i += 2)
            yield return (parts[i], parts[i + 1]);
    }

    private void Track(string what, IEnumerable<(string Name, string Value)> members)
    {
        if (setup.IsDevelopment)
            Write(
                $"{what} {string.Join(' ', members.Where(member => !personal.Contains(member.Name)).Select(member => $"{member.Name}={member.Value}"))}"
            );
    }

    private void Write(string line)
    {
        if (setup.Folder is not { } folder)
            return;
        string text = $"{clock.Computer.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture)} {line.ReplaceLineEndings(" / ")}\n";
        if (text.Length > 4000)
            text = text[..4000] + "\n";
        store.Later(() =>
        {
            var log = new FileInfo(Path.Combine(folder, "events.log"));
            if (log.Exists && log.Length + Encoding.UTF8.GetByteCount(text) > LongestLog)
                log.MoveTo(Path.Combine(folder, "events.old.log"), overwrite: true);
            File.AppendAllText(Path.Combine(folder, "events.log"), text);
        });
    }

    private void KeepLetter(string text)
    {
        if (setup.Folder is not { } folder)
            return;
        string stem = "letter-" + clock.Computer.ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture);
        store.Later(() =>
        {
            string letters = Path.Combine(folder, "letters");
            Directory.CreateDirectory(letters);
            string path = Path.Combine(letters, stem + ".txt");
            for (int i = 2; File.Exists(path); i++)
                path = Path.Combine(letters, $"{stem}-{i}.txt");
            File.WriteAllText(path, text);
        });
    }
}
