namespace Zuvivi.Foundation;

// Setters that ignore null or destroyed targets, and some geometry.
public static partial class UExt
{
    private const float DegreesPerRadian = 57.29578f;

    /// <summary>Whether a point lies in a polygon on the ground: x and z count, y doesn't.</summary>
    public static bool IsInPolygon(Vector3 position, IReadOnlyList<Vector3> polygon)
    {
        bool isInside = false;
        for (int i = 0; i < polygon.Count; i++)
        {
            var a = polygon[i];
            var b = polygon[(i + 1) % polygon.Count];
            if (a.Z == b.Z || position.Z < Math.Min(a.Z, b.Z) || position.Z >= Math.Max(a.Z, b.Z))
                continue;
            double crossing = ((double)position.Z - a.Z) * ((double)b.X - a.X) / ((double)b.Z - a.Z) + a.X;
            if (crossing > position.X)
                isInside = !isInside;
        }
        return isInside;
    }

    /// <summary>Degrees from straight up towards the right.</summary>
    public static float ToAngleDeg(this Vector2 vector) => MathF.Atan2(vector.X, vector.Y) * DegreesPerRadian;

    /// <summary>Reads "#RRGGBB" and its like, or a colour's name. What can't be read is clear.</summary>
    public static Color HtmlColor(string? text) =>
        text?.Trim().ToLowerInvariant() switch
        {
            "aqua" or "cyan" => Color.FromBytes(0, 255, 255),
            "black" => Color.Black,
            "blue" => Color.FromBytes(0, 0, 255),
            "brown" => Color.FromBytes(165, 42, 42),
            "darkblue" => Color.FromBytes(0, 0, 160),
            "fuchsia" or "magenta" => Color.FromBytes(255, 0, 255),
            "gray" or "grey" => Color.FromBytes(128, 128, 128),
            "green" => Color.FromBytes(0, 128, 0),
            "lightblue" => Color.FromBytes(173, 216, 230),
            "lime" => Color.FromBytes(0, 255, 0),
            "maroon" => Color.FromBytes(128, 0, 0),
            "navy" => Color.FromBytes(0, 0, 128),
            "olive" => Color.FromBytes(128, 128, 0),
            "orange" => Color.FromBytes(255, 165, 0),
            "purple" => Color.FromBytes(128, 0, 128),
            "red" => Color.FromBytes(255, 0, 0),
            "silver" => Color.FromBytes(192, 192, 192),
            "teal" => Color.FromBytes(0, 128, 128),
            "white" => Color.White,
            "yellow" => Color.FromBytes(255, 255, 0),
            ['#', ..] hex when Color.TryParse(hex, out var color) => color,
            _ => Color.Clear,
        };

    public static bool SetActive(Component? com, bool flag)
    {
        if (!com.Exists())
            return false;
        com.Object.SetActive(flag);
        return true;
    }

    public static void TrySetActive(this Component? com, bool active) => com.OrNone()?.Object.TrySetActive(active);

    public static void TrySetActive(this SceneObject? go, bool active) => go.OrNone()?.SetActive(active);

    public static bool SetEnable(this Component? com, bool flag)
    {
        if (!com.Exists())
            return false;
        com.Enabled = flag;
        return true;
    }

    /// <summary>Switches the component of that type on the same object.</summary>
    public static bool SetEnableComponent<T>(this Component? com, bool enable)
        where T : Component => com.OrNone()?.Get<T>().SetEnable(enable) ?? false;

    public static bool SetLocalPosition(this Component? com, Vector3 pos)
    {
        if (!com.Exists())
            return false;
        com.LocalPosition = pos;
        return true;
    }

    public static T SafeGetComponent<T>(this SceneObject o)
        where T : Component, new() => o.GetOrAdd<T>();

    /// <summary>Replaces NaN and infinity with 0, and reports it.</summary>
    internal static Vector3 Finite(Vector3 vec)
    {
        if (float.IsFinite(vec.X) && float.IsFinite(vec.Y) && float.IsFinite(vec.Z))
            return vec;
        MyDebug.LogErrorSp("Found vector with NaN or Infinity:" + vec);
        return new Vector3(Number(vec.X), Number(vec.Y), Number(vec.Z));

        static float Number(float value) => float.IsFinite(value) ? value : 0;
    }
}
