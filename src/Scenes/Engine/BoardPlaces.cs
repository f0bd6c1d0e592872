namespace Zuvivi.Scenes;

/// <summary>Where the demo board's cells lie in the world.</summary>
internal static class BoardPlaces
{
    private static readonly Vector2 alongX = new(1.202107f, 0.261094f);
    private static readonly Vector2 alongY = new(-0.49975f, 0.60745f);

    public static Vector2 At(float x, float y) => alongX * x + alongY * y;

    public static Vector3 Middle(int x, int y)
    {
        var at = At(x + 0.5f, y + 0.5f);
        return new Vector3(at, at.Y);
    }

    public static (int X, int Y) Find(Vector2 at)
    {
        float all = alongX.X * alongY.Y - alongX.Y * alongY.X;
        return ((int)MathF.Floor((at.X * alongY.Y - at.Y * alongY.X) / all), (int)MathF.Floor((at.Y * alongX.X - at.X * alongX.Y) / all));
    }
}
