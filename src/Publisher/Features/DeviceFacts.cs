using System.Globalization;
using System.Text;

namespace Zuvivi.Publisher;

/// <summary>Answers the game's queries about the computer and this installation, and handles the clipboard.</summary>
internal sealed class DeviceFacts(ServiceSetup setup, ServiceStore store, Outbox outbox, Presence presence) : IServiceFeature
{
    public void AddTo(ServiceTable table)
    {
        table.Operations["getConfig"] = arguments =>
            arguments.Int(0) switch
            {
                7 => setup.Country,
                8 => VersionCode(),
                9 => setup.Version,
                11 => InstallationId(),
                _ => "_",
            };
        // Any token will do: with one the game writes its reminders.
        table.Operations["getPushToken"] = _ => "desktop";
        table.Operations["encodeParams"] = arguments => Convert.ToBase64String(Encoding.UTF8.GetBytes(arguments.Text(0)));
        table.Do("copyText", arguments => presence.Host?.CopyText(arguments.Text(0)));
        table.Do("share", arguments =>
        {
            presence.Host?.CopyText($"{arguments.Text(2)} {arguments.Text(1)}".Trim());
            outbox.Send("onShareSuccess", arguments.Text(0) + "|copied");
        });
        table.Do("openAlbum", _ => { });
        table.Do("openCamera", _ => { });
        table.Do("updateGoogleLeaderBoard", arguments =>
            KeepBest("leaderboard", arguments.Text(0), Convert.ToInt64(arguments[1], CultureInfo.InvariantCulture))
        );
        table.Do("updateGoogleAchievement", arguments => KeepBest("achievement", arguments.Text(0), arguments.Int(1)));
    }

    // 10.2.3 is 100203.
    private string VersionCode()
    {
        int code = 0;
        var parts = setup.Version.Split('.');
        for (int i = 0; i < 3; i++)
            code = code * 100 + (i < parts.Length && int.TryParse(parts[i], CultureInfo.InvariantCulture, out int part) ? part : 0);
        return code.ToString(CultureInfo.InvariantCulture);
    }

    private string InstallationId()
    {
        if (store.Fact("", "device", "id") is { } known)
            return known.Trim('"');
        string made = Guid.NewGuid().ToString("N");
        store.SetFact("", "device", "id", $"\"{made}\"");
        return made;
    }

    private void KeepBest(string feature, string name, long value)
    {
        if (!long.TryParse(store.Fact("", feature, name), CultureInfo.InvariantCulture, out long best) || value > best)
            store.SetFact("", feature, name, value.ToString(CultureInfo.InvariantCulture));
    }
}
