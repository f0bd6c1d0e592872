namespace Zuvivi.Loot;

// The game itself doesn't call these.
public static partial class SaveLoad
{
    /// <summary>Nothing may be saved: the game hasn't loaded yet, or its saves are being deleted.</summary>
    public static bool SAVE_DISABLED => GameRecompiled_SAVE_DISABLED || DISABLE_SAVE_FOR_SAVE_DELETION;

    public static bool DISABLE_SAVE_FOR_SAVE_DELETION
    {
        get => Game.temp_DontSaveData;
        set => Game.temp_DontSaveData = value;
    }
}
