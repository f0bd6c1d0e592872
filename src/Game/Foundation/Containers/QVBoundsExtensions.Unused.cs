namespace Zuvivi.Foundation;

// The game itself doesn't call these.
public static partial class QVBoundsExtensions
{
    /// <summary>A random point in the box, seen from the front.</summary>
    public static Vector2 RandomPoint(this Bounds bounds)
    {
        float x = Session.Random.Range(bounds.Min.X, bounds.Max.X);
        return new Vector2(x, Session.Random.Range(bounds.Min.Y, bounds.Max.Y));
    }
}
