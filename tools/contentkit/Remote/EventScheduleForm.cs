namespace Zuvivi.Tools.Contents;

/// <summary>The form of the live events' main value. <see cref="EventSettingsCheck"/> looks up the events and levels that it names.</summary>
[RemoteValue(KXEventManager.MainConfigKey)]
internal sealed record EventScheduleForm(
    Dictionary<string, EventScheduleForm.Weekly>? eventCfgList_Animal,
    Dictionary<string, EventScheduleForm.Weekly>? eventCfgList_Princess,
    EventScheduleForm.Veterans? oldPlayerConfig,
    EventScheduleForm.Newcomers? newPlayerEventOpenConfig,
    EventScheduleForm.Newcomers? newPlayerEvent2Config,
    EventScheduleForm.Newcomers? newPlayerEvent2Config_V2
) : IRemoteValue
{
    internal sealed record Weekly(string? open_version_android, string? open_version_ios, string? levelId, string? subLevelId);

    internal sealed record Veterans(Dictionary<string, string>? elfs, string? elfPower, string? costNum);

    internal sealed record Newcomers(
        string? activeName,
        int elfPower,
        int levelCompleted,
        string? open_version,
        string? open_ios,
        int noticeHours,
        int openHours
    );

    public void Check(RemoteCheck check)
    {
        foreach (var (name, weekly) in (eventCfgList_Animal ?? []).Concat(eventCfgList_Princess ?? []))
            check.Require(
                weekly.levelId is { Length: > 0 } && Version.TryParse(weekly.open_version_android, out _),
                $"{name} needs levelId and open_version_android"
            );
        foreach (string elf in (oldPlayerConfig?.elfs ?? []).Values)
            check.Item(elf);
        foreach (var newcomers in new[] { newPlayerEventOpenConfig, newPlayerEvent2Config_V2 }.OfType<Newcomers>())
            check.Require(newcomers is { activeName.Length: > 0, openHours: > 0 }, "a new players' event needs activeName and openHours");
    }
}
