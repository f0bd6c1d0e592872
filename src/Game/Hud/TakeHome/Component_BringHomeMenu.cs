namespace Zuvivi.Hud;

/// <summary>The menu of what goes home after a level.</summary>
public static partial class Component_BringHomeMenu
{
    [Pending] public static void SceneChangeCleanup() { }
}
