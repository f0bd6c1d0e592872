namespace Zuvivi.Engine;

/// <summary>A region of a texture with a pivot.</summary>
public sealed class Sprite
{
    public Sprite(string name, Texture texture, Rect area, Vector2 pivot, float pixelsPerUnit)
    {
        Name = name;
        Texture = texture;
        Area = area;
        Pivot = pivot;
        PixelsPerUnit = pixelsPerUnit;
        var low = new Vector2(-pivot.X, pivot.Y - area.Height) / pixelsPerUnit;
        var high = new Vector2(area.Width - pivot.X, pivot.Y) / pixelsPerUnit;
        Corners = new Corners(low, new Vector2(high.X, low.Y), high, new Vector2(low.X, high.Y));
        Bounds = Bounds.FromMinMax(new Vector3(low, 0), new Vector3(high, 0));
    }

    [Names(ContentKind.Mixed)]
    public string Name { get; }

    public Texture Texture { get; }

    /// <summary>Pixels in the texture, counted from its top left.</summary>
    public Rect Area { get; }

    /// <summary>Pixels from the area's top left; may lie outside.</summary>
    public Vector2 Pivot { get; }

    public float PixelsPerUnit { get; }

    /// <summary>Half the width of the shadow on the ground in world units, 0 for what doesn't stand.</summary>
    public float ShadowWidth { get; init; }

    /// <summary>Pixels that keep their size when it is stretched: left, bottom, right, top.</summary>
    public Vector4 Border { get; init; }

    /// <summary>The box about the pivot in world units.</summary>
    public Bounds Bounds { get; }

    /// <summary>Pixels that hold only glow: left, bottom, right, top.</summary>
    public Vector4 GlowMargins { get; init; }

    /// <summary>The bounds without the glow: what counts when the picture is fitted into a box.</summary>
    public Bounds BodyBounds =>
        Bounds.FromMinMax(
            Bounds.Center - Bounds.Extents + new Vector3(GlowMargins.X, GlowMargins.Y, 0) / PixelsPerUnit,
            Bounds.Center + Bounds.Extents - new Vector3(GlowMargins.Z, GlowMargins.W, 0) / PixelsPerUnit
        );

    /// <summary>Which fields of a grid of 8 x 8 over the area are opaque in part, row by row from the top left and the lowest bit. 0 when it isn't known.</summary>
    public ulong OpaqueFields { get; init; }

    internal Corners Corners { get; }

    /// <summary>The whole texture about its middle.</summary>
    public static Sprite Whole(Texture texture, float pixelsPerUnit = 100) =>
        new(
            texture.Name,
            texture,
            new Rect(0, 0, texture.Width, texture.Height),
            new Vector2(texture.Width, texture.Height) / 2,
            pixelsPerUnit
        );

    /// <summary>Whether it shows at a point, counted from its pivot in world units.</summary>
    public bool ShowsAt(Vector2 point)
    {
        var field =
            new Vector2(Pivot.X + point.X * PixelsPerUnit, Pivot.Y - point.Y * PixelsPerUnit) / new Vector2(Area.Width, Area.Height) * 8;
        return field is { X: >= 0 and < 8, Y: >= 0 and < 8 } && (OpaqueFields >> ((int)field.Y * 8 + (int)field.X) & 1) != 0;
    }

    public override string ToString() => Name;
}
