using Records = System.Collections.Generic.OrderedDictionary<string, Zuvivi.Persistence.IBinarySerialization>;

namespace Zuvivi.Persistence;

/// <summary>What follows for others when something is saved or loaded. <see cref="QVSaveLoad"/> knows none of them.</summary>
internal sealed class SaveSteps
{
    /// <summary>Hears of trouble, by its short name.</summary>
    public Action<string> Report { get; init; } = static _ => { };

    public Action BeforeSave { get; init; } = static () => { };

    /// <summary>Completes the records of a level, before they are saved. The last argument tells of an autosave.</summary>
    public Action<Level, Records, SaveData_Level, bool> CompleteLevel { get; init; } = static (_, _, _, _) => { };

    /// <summary>Hears the level's id.</summary>
    public Action<string> LevelSaved { get; init; } = static _ => { };

    public Action CampUploaded { get; init; } = static () => { };

    /// <summary>A cloud copy has replaced everything on this device.</summary>
    public Action CopyTaken { get; init; } = static () => { };

    /// <summary>The sections of the player's record are loaded.</summary>
    public Action SectionsLoaded { get; init; } = static () => { };
}
