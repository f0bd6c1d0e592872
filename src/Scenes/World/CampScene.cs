namespace Zuvivi.Scenes;

/// <summary>A new player's camp with nothing over it. The sweep reads the HUD here.</summary>
internal static class CampScene
{
    [Scene("camp")]
    public static void Show() { }
}
