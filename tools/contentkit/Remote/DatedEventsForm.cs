namespace Zuvivi.Tools.Contents;

/// <summary>The form of the live events that run on dates of their own. <see cref="EventSettingsCheck"/> looks up their names.</summary>
[RemoteValue("configs/" + KXEventManager.configName)]
internal sealed class DatedEventsForm : Dictionary<string, DatedEventsForm.Entry>, IRemoteValue
{
    internal sealed record Entry(
        string? activeName,
        string? extraActive,
        int btnIndex,
        string? open_version,
        string? open_ios,
        System.Text.Json.JsonElement? times
    );

    public void Check(RemoteCheck check)
    {
        foreach (var (key, entry) in this)
        {
            check.Require(entry is { activeName.Length: > 0, times: not null }, $"{key} needs activeName and times");
            check.Require(Version.TryParse(entry.open_version, out _), $"open_version of {key} is no version");
        }
    }
}
