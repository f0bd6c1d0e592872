namespace Zuvivi.Engine;

/// <summary>Where the screen's pixels lie in the world, seen through a camera.</summary>
internal readonly record struct PixelGrid(Vector2 Origin, float PixelsPerUnit)
{
    public static PixelGrid Of(Camera? camera)
    {
        if (camera is null)
            return new PixelGrid(default, Screen.Height / 2f);
        var view = camera.View;
        return new PixelGrid(new Vector2(view.X, view.Y), Screen.Height / view.Height);
    }

    public Vector2 ToPixels(Vector2 world) => (world - Origin) * PixelsPerUnit;

    public Vector2 ToWorld(Vector2 pixels) => pixels / PixelsPerUnit + Origin;

    public float Snap(float world, float origin) => MathF.Round((world - origin) * PixelsPerUnit) / PixelsPerUnit + origin;
}
