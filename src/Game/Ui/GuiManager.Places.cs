namespace Zuvivi.Ui;

public sealed partial class GuiManager
{
    /// <summary>The place in the world that lies under a widget.</summary>
    [Pending] public static Vector3 GetWorldPositionOfGUI(SceneObject? widget) => widget?.Position ?? default;

    /// <summary>The part of the world under a part of the screen, given as shares of it.</summary>
    public static Rect GetWorldSpaceRectOfScreenByRatio(Rect ratio)
    {
        if (CameraManager.Camera.OrNone() is not { } camera)
            return default;
        var size = new Vector2(Screen.Width, Screen.Height);
        var low = camera.ScreenToWorld(new Vector2(ratio.X, ratio.Y) * size);
        var high = camera.ScreenToWorld(new Vector2(ratio.Right, ratio.Top) * size);
        return Rect.FromCorners(low.X, low.Y, high.X, high.Y);
    }
}
