namespace Zuvivi.Persistence;

/// <summary>Why the game isn't saved, the weightiest reason last.</summary>
public enum SavingHold
{
    /// <summary>It is saved.</summary>
    None,

    /// <summary>It hasn't loaded yet. Nobody saves a scene before that.</summary>
    Starting,

    /// <summary>It is put together again from restored records, and what is in memory is older. Single records are saved.</summary>
    Reloading,

    /// <summary>The player's progress can't be read, and wasn't given up.</summary>
    Unreadable,

    /// <summary>The player has deleted everything.</summary>
    Erased,
}
