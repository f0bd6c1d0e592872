namespace Zuvivi.Worlds;

// Conversions between screen, world and UI coordinates. All share one world space, seen by several cameras.
public sealed partial class GuiManager
{
    /// <summary>The world place in the middle of the screen.</summary>
    public static Vector3 GetScreenCenterInWorldSpace() => CameraManager.Camera?.ScreenToWorld(Center) ?? default;

    /// <summary>The place of the world that lies under a widget.</summary>
    public static Vector3 GetWorldPositionOfGUI(SceneObject? uiObject) =>
        Through(uiObject.OrNone()?.Position ?? default, UICamera, CameraManager.Camera);

    /// <summary>The place among the widgets that lies over a place of the world.</summary>
    public static Vector3 GetScreenPositionOfWorld(Vector3 worldPosition) => Through(worldPosition, CameraManager.Camera, UICamera);

    /// <summary>Where particles seem to lie on a widget.</summary>
    public static Vector3 GetUIParticleWorldSpacePositionOfGUI(SceneObject? uiObject) =>
        Through(uiObject.OrNone()?.Position ?? default, UICamera, CameraManager.UIVFX_Camera);

    /// <summary>A part of the screen in whole pixels.</summary>
    public static Rect GetScreenSpaceRectByRatio(float ratioStartX, float ratioStartY, float ratioEndX, float ratioEndY) =>
        new(
            (int)(Screen.Width * ratioStartX),
            (int)(Screen.Height * ratioStartY),
            (int)((ratioEndX - ratioStartX) * Screen.Width),
            (int)((ratioEndY - ratioStartY) * Screen.Height)
        );

    /// <summary>The world under a part of the screen. It begins at the top, so its height is below 0.</summary>
    public static Rect GetWorldSpaceRectOfScreenByRatio(float ratioStartX, float ratioStartY, float ratioEndX, float ratioEndY)
    {
        if (CameraManager.Camera is not { } camera)
            return default;
        var r = GetScreenSpaceRectByRatio(ratioStartX, ratioStartY, ratioEndX, ratioEndY);
        var from = camera.ScreenToWorld(new Vector2(r.X, r.Top));
        var to = camera.ScreenToWorld(new Vector2(r.Right, r.Y));
        return new Rect(from.X, from.Y, to.X - from.X, to.Y - from.Y);
    }

    private static Vector2 Center => new(Screen.Width / 2f, Screen.Height / 2f);

    private static Vector3 Through(Vector3 place, Camera? from, Camera? to)
    {
        if (from is null || to is null)
            return place;
        var pixel = from.WorldToScreen(place);
        return to.ScreenToWorld(new Vector2(pixel.X, pixel.Y));
    }
}
