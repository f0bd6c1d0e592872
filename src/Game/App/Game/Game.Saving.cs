namespace Zuvivi.App;

// What is saved when the player leaves a scene, the game or the computer.
public sealed partial class Game
{
    /// <summary>Saves what the present scene holds.</summary>
    /// <param name="syncRemote">The camp may be uploaded as well.</param>
    public static void SaveCurrentSceneAndPlayerData(bool syncRemote)
    {
        if (
            QVSaveLoad.Hold is not (SavingHold.None or SavingHold.Unreadable)
            || m_currentScene is SceneID.APP_LOADER or SceneID.GAME_LOADER
        )
            return;
        // While a level loads, the last one is saved already and its board is gone.
        if (m_currentScene == SceneID.Scene_Level && GameState != GameStateID.LoadingLevel)
            TrySaveLevel_OrResetCompletedLevel(syncRemote);
        else
            QVSaveLoad.SaveEssentials();
    }

    public static void TrySaveLevel_OrResetCompletedLevel(bool syncRemote)
    {
        // A level that is still being built isn't what the player left.
        if (CurrentLevel is not { Data: { } data, LoadComplete: true } level)
            return;
        if (!data.Saves)
        {
            if (DeleteCurrentLevel)
                DeleteCurrentLevelNow();
            return;
        }
        if (DeleteCurrentLevel)
        {
            OwnedMonsterManager.UpdateAllOwnedMonsterDataFromCurrentLevel();
            DeleteCurrentLevelNow();
            // The result isn't in any other upload before the next sign-in.
            Level_StatsList.SendLevelID(level.ID);
        }
        else
        {
            data.TimesExitedWithoutEnd++;
            if (data.IsAHomeArea)
                QVSaveLoad.SaveCamp(level, syncRemote);
            else
                QVSaveLoad.SaveLevel(level);
        }
        if (QVSyncManager.Instance is { IsConnected: true })
            LevelDataManager.ReTallyNumStarsEarned();
    }

    /// <summary>Saves the level and the player together, without counting as leaving the level.</summary>
    public static void AutoSaveIfInLevel()
    {
        if (GameState == GameStateID.InLevel)
            QVSaveLoad.AutoSaveLevel();
    }

    /// <summary>Saves the camp at once, when something was finished in it.</summary>
    public static void SaveCampData()
    {
        if (CurrentLevel is { LoadComplete: true } level)
            QVSaveLoad.SaveCamp(level, false);
    }

    public static void DeleteCurrentLevelNow() =>
        DeleteCurrentLevelSave(
            DeleteCurrentLevel,
            "Trying to delete the current level's save data ({0}) but the variable DeleteCurrentLevel is false",
            nameof(DeleteCurrentLevelNow)
        );

    /// <summary>A level that is entered finds its old save marked for deletion.</summary>
    public static void DeleteCurrentLevelOnEnterLevelExist()
    {
        var data = CurrentLevel?.Data;
        bool mayDelete = data is { IsDeleteCurrentLevel: true };
        DeleteCurrentLevelSave(
            mayDelete,
            "Trying to delete the current level's data IsDeleteCurrentLevel({0}) but the variable IsDeleteCurrentLevel is false",
            nameof(DeleteCurrentLevelOnEnterLevelExist)
        );
        if (mayDelete && !data!.IsAHomeArea)
            data.IsDeleteCurrentLevel = false;
    }

    private static void DeleteCurrentLevelSave(bool mayDelete, string refusal, string operation)
    {
        if (CurrentLevel is not { Data: { } data } level)
            return;
        if (!mayDelete)
        {
            GuiManager.ErrorMessage(string.Format(null, refusal, level.ID));
            return;
        }
        if (data.IsAHomeArea)
        {
            GuiManager.ErrorMessage(
                $"Trying to call {operation}() on a Camp area. This is currently prevented right here so we don't ever delete a camp. If this is what you really intend, please update this code."
            );
            QVSaveLoad.SaveEssentials();
        }
        else
        {
            // One transaction: a player whose place is a level without a save would begin it anew.
            using var save = QVSaveLoad.Together();
            data.TimesExitedWithoutEnd = 0;
            QVSaveLoad.ClearLevelData(level.ID);
            OwnedMonsterManager.SendUnknownOnesHome(level.ID);
            GoalManager.ResetCurrentGoals();
        }
        DeleteCurrentLevel = false;
    }
}
