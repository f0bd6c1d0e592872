using Records = System.Collections.Generic.OrderedDictionary<string, Zuvivi.Persistence.IBinarySerialization>;

namespace Zuvivi.Persistence;

/// <summary>What follows for others when something is saved or loaded. <see cref="QVSaveLoad"/> knows none of them.</summary>
internal sealed class SaveSteps
{
    /// <summary>Hears of trouble, by its short name.</summary>
    public Action<string> Report { get; init; } = static _ => { };

    /// <summary>Tells the player that data can't be written or read: text, button, what the button does, and what the text names. False while that can't be shown.</summary>
    public Func<string, string, Action?, string, bool> TellDataError { get; init; } = static (_, _, _, _) => false;

    /// <summary>Tells the player that saving works again.</summary>
    public Action TellSavingIsBack { get; init; } = static () => { };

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
