namespace Zuvivi.Worlds;

// The game itself doesn't call these.
public sealed partial class GuiManager
{
    public static bool Aspect16x9 => GameLoader.UseAspect16x9;

    /// <summary>The camera of the panels.</summary>
    public static Camera? RootUICamera => UIManager.Instance?.CommonUI_Camera;

    public static Vector3 GetScreenCenterInScreenSpace() => new(Center, 0);

    public static float GuiPixelsToScreenPixels(float guiPixels) =>
        (UICamera?.WorldToScreen(new Vector3(guiPixels, 0, 0)).X ?? 0) * (World.Current.Find("UI Root")?.WorldScale.X ?? k_UIRootScale.X);

    /// <summary>A rectangle in the middle of the screen.</summary>
    public static Rect GetScreenSpaceRectOfSize(int pixelWidth, int pixelHeight) =>
        new(Math.Max((Screen.Width - pixelWidth) / 2, 0), Math.Max((Screen.Height - pixelHeight) / 2, 0), pixelWidth, pixelHeight);

    /// <summary>Lets a sprite cover a thing, with a little to spare.</summary>
    public static void StretchBackdropSpriteAcrossScreen(Widget backdrop, SceneObject transformToAnchorTo)
    {
        backdrop.Anchors.Surround(transformToAnchorTo, 5);
        backdrop.Anchors.Update();
    }
}
