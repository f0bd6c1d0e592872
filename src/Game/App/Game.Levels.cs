namespace Zuvivi.App;

// The way into a level and out of it.
public sealed partial class Game
{
    /// <summary>No change of scenes is under way, so that a level can be entered.</summary>
    [Pending]
    public static bool CanLoadLevel => !IsChangingScenes;

    [Pending]
    public static void Defeated()
    {
    }

    [Pending]
    public static void EndLevel()
    {
    }

    [Pending]
    public static void LoadLevelScene(string levelID)
    {
    }

    [Pending]
    public static void Request_LoadHomeLevelMap()
    {
    }

    [Pending]
    public static void DeleteCurrentLevelOnEnterLevelExist()
    {
    }
}
