namespace Zuvivi.Loot;

// The game itself doesn't call these.
public static partial class SaveLoad
{
    /// <summary>True until the game's loader starts.</summary>
    public static bool GameRecompiled_SAVE_DISABLED
    {
        get => QVSaveLoad.IsHeld(SavingHold.Starting);
        set => QVSaveLoad.SetHold(SavingHold.Starting, value);
    }

    /// <summary>Nothing may be saved: the game hasn't loaded yet, or its saves are being deleted.</summary>
    public static bool SAVE_DISABLED => GameRecompiled_SAVE_DISABLED || DISABLE_SAVE_FOR_SAVE_DELETION;

    public static bool DISABLE_SAVE_FOR_SAVE_DELETION
    {
        get => Game.temp_DontSaveData;
        set => Game.temp_DontSaveData = value;
    }
}
