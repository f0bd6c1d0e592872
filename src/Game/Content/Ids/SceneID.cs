namespace Zuvivi.Content;

/// <summary>The engine's scenes. From <see cref="Scene_Level"/> on, a value's name is the scene's.</summary>
public enum SceneID
{
    APP_LOADER = 0,
    GAME_LOADER = 1,

    /// <summary>A scene change is under way.</summary>
    SCENE_SWITCH = 2,
    Scene_Level = 3,
    Scene_WorldMap = 4,
    Scene_Camp = 5,
    Scene__Error = 6,
    Scene_GuideStart = 7,
}
