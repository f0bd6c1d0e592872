/*
 * Answers callers about level saves with fixed values: no save exists, loading gives null, and
 * both map versions are -1. HasSaveFile asks LevelSaveFileExists with the level's own ID.
 * GetLevelDataPath puts a folder before the name, so "Level_Home" gives "Levels/Level_Home".
 */
namespace Zuvivi.Worlds;

public sealed partial class Level
{
    [Pending] public static Level? Load(string levelName) => null;
    [Pending] public static string GetLevelDataPath(string levelName) => "Levels/" + levelName;
    [Pending] public static bool LevelSaveFileExists(string levelID) => false;
    [Pending] public bool HasSaveFile => LevelSaveFileExists(ID);
    [Pending] public static SaveData_Level? LoadSaveFileWithID(string id) => null;
    [Pending] public static void DeleteSaveFileAndBackup(string levelID) { }
    [Pending] public static int GetSaveFileMapVersion_IfSaveExists(string levelID) => -1;
    [Pending] public static int GetMostCurrentMapVersionNumber(string levelID) => -1;
    [Pending] public static bool IsSaveFileMapVersionCurrent(string levelID) => false;
    [Pending] public static void ReloadFromSave() { }
    [Pending] public static void TakeHomeRewardItemList() { }
}
