/*
 * Turns the shapes that a widget paints into vertices of a draw list. Begin takes over the
 * transform, clip and outer alpha of one widget, and must have returned true before anything is
 * drawn. Upright rectangles go through Upright, which cuts them to the clip by arithmetic, lets
 * Fade split those in the soft edges, and ends in Write. Turned rectangles, free corners and
 * triangles can't be cut that way, so they go to the list under a hard clip rectangle. The fields
 * hold until the next Begin.
 */
namespace Zuvivi.Engine;

/// <summary>Draws a widget's rectangles: transforms them to world space, snaps them to pixels and clips them to the panel.</summary>
public sealed class WidgetBrush
{
    private DrawList list = null!;
    private Material material = null!;
    private Matrix4x4 toWorld;
    private PanelArea clip;
    /// <summary>
    /// Alpha of everything above the widget; each colour is multiplied by it on the way out.
    /// </summary>
    private float alpha;
    private bool isStraight;

    /// <summary>Pixels to one unit of the widget, as it stands now.</summary>
    public float PixelsPerUnit { get; private set; }

    internal PixelGrid Grid { get; private set; }

    /// <summary>False when the widget is turned, so that its rectangles aren't upright.</summary>
    internal bool IsStraight => isStraight;

    internal ref readonly Matrix4x4 ToWorld => ref toWorld;

    /// <summary>Draws a piece of a texture.</summary>
    /// <param name="at">The rectangle in the widget's own space.</param>
    /// <param name="area">Pixels in the texture, counted from its top left.</param>
    public void Quad(Texture texture, Rect at, Rect area, Color color)
    {
        // The list's clip was set in Begin and holds for all pieces of a turned widget.
        if (!isStraight)
        {
            list.Quad(texture, Corners.Of(at).Through(toWorld), area, color with { A = color.A * alpha }, material);
            return;
        }
        // Each edge is snapped by itself, not the size, so pieces that share an edge still meet
        // without a gap. M12 and M21 are left out, being next to zero here.
        float left = Grid.Snap(at.X * toWorld.M11 + toWorld.M41, Grid.Origin.X);
        float right = Grid.Snap(at.Right * toWorld.M11 + toWorld.M41, Grid.Origin.X);
        float bottom = Grid.Snap(at.Y * toWorld.M22 + toWorld.M42, Grid.Origin.Y);
        float top = Grid.Snap(at.Top * toWorld.M22 + toWorld.M42, Grid.Origin.Y);
        Upright(texture, new Vector4(left, bottom, right, top), area, color);
    }

    /// <summary>Draws a piece of a texture to four corners in the widget's own space.</summary>
    public void Quad(Texture texture, in Corners at, Rect area, Color color)
    {
        CutHard();
        list.Quad(texture, at.Through(toWorld), area, color with { A = color.A * alpha }, material);
        // Later upright pieces do their own clipping. A turned widget keeps the clip, since its
        // other pieces depend on it.
        if (isStraight)
            list.Clip = default;
    }

    /// <summary>Draws a triangle of a texture; its corners are in the widget's own space, and in pixels of the texture.</summary>
    public void Triangle(Texture texture, Vector2 a, Vector2 b, Vector2 c, Vector2 inA, Vector2 inB, Vector2 inC, Color color)
    {
        CutHard();
        // Turns texture pixels into shares of the texture, from 0 to 1.
        var size = new Vector2(texture.Width, texture.Height);
        uint packed = (color with { A = color.A * alpha }).Packed;
        list.Triangles(
            texture,
            [
                new Vertex(Vector2.Transform(a, toWorld), inA / size, packed),
                new Vertex(Vector2.Transform(b, toWorld), inB / size, packed),
                new Vertex(Vector2.Transform(c, toWorld), inC / size, packed),
            ],
            material
        );
        if (isStraight)
            list.Clip = default;
    }

    /// <summary>
    /// The panel must not be null, which Draw tests before. Widgets without a root use the main
    /// camera. The alpha passed leaves out the widget's own, which has to come with the colours it
    /// paints.
    /// </summary>
    internal bool Begin(DrawList list, Widget widget) =>
        Begin(list, widget.Object, widget.Panel!.Root?.Camera ?? Camera.Main, widget.Panel.Clip, widget.Material, widget.OuterAlpha);

    /// <summary>False when nothing of it can be seen.</summary>
    internal bool Begin(DrawList list, SceneObject place, Camera? camera, in PanelArea clip, Material material, float alpha)
    {
        (this.list, this.material, this.clip, this.alpha) = (list, material, clip, alpha);
        toWorld = place.ToWorld;
        // The limit is small because a unit is: under a root 1080 units high it is about 0.00185
        // long, and a turn by one degree already gives about 0.00003 in each term. A half turn
        // counts as straight, with both axes mirrored.
        isStraight = MathF.Abs(toWorld.M12) + MathF.Abs(toWorld.M21) < 1e-7f;
        Grid = PixelGrid.Of(camera);
        // The second row is the widget's upward unit in the world, so its length is the vertical
        // scale, whatever the turn.
        PixelsPerUnit = new Vector2(toWorld.M21, toWorld.M22).Length() * Grid.PixelsPerUnit;
        // A set clip without any area hides everything, while an unset one hides nothing.
        if (clip.IsSet && (clip.Area.Width <= 0 || clip.Area.Height <= 0))
            return false;
        if (!isStraight)
            CutHard();
        return PixelsPerUnit > 0;
    }

    /// <summary>Draws an upright piece whose edges are in the world: left, bottom, right, top.</summary>
    internal void Upright(Texture texture, Vector4 at, Rect area, Color color)
    {
        // Pixels count downwards, so the lower edge takes area.Top. In a texture of 100 by 50, an
        // area at (10, 5) of size 20 by 10 gives 0.1, 0.3, 0.3, 0.1.
        var uv = new Vector4(area.X / texture.Width, area.Top / texture.Height, area.Right / texture.Width, area.Y / texture.Height);
        // A mirrored widget has its edges the wrong way round.
        if (at.X > at.Z)
            (at.X, at.Z, uv.X, uv.Z) = (at.Z, at.X, uv.Z, uv.X);
        // The texture's edges are swapped too, so the picture stays mirrored while the tests below
        // can rely on ascending edges.
        if (at.Y > at.W)
            (at.Y, at.W, uv.Y, uv.W) = (at.W, at.Y, uv.W, uv.Y);
        color = color with { A = color.A * alpha };
        if (!clip.IsSet)
        {
            Write(texture, at, uv, color, Vector4.One);
            return;
        }

        var shown = clip.Area;
        // A piece that only touches the clip's edge is outside.
        if (at.X >= shown.Right || at.Z <= shown.X || at.Y >= shown.Top || at.W <= shown.Y)
            return;
        var (soft, inner) = (clip.Soft, clip.Area);
        // No fading is needed without soft edges, or when the piece lies wholly in the clear
        // middle. With a clip from 0 to 100 and soft edges of 10, a piece from 10 to 90 passes,
        // one from 5 to 50 goes to Fade.
        if (
            soft.X <= 0 && soft.Y <= 0
            || at.X >= inner.X + soft.X && at.Z <= inner.Right - soft.X && at.Y >= inner.Y + soft.Y && at.W <= inner.Top - soft.Y
        )
        {
            var cut = new Vector4(Math.Max(at.X, shown.X), Math.Max(at.Y, shown.Y), Math.Min(at.Z, shown.Right), Math.Min(at.W, shown.Top));
            Write(texture, cut, cut == at ? uv : Part(at, uv, cut), color, Vector4.One);
            return;
        }
        Fade(texture, at, uv, color);
    }

    // Cuts the piece where the soft edges begin and end, so that each part fades evenly.
    private void Fade(Texture texture, Vector4 at, Vector4 uv, Color color)
    {
        Span<float> x = stackalloc float[4];
        Span<float> y = stackalloc float[4];
        // A piece from -5 to 50, in a clip from 0 to 100 with soft edges of 10, is cut at 0, 10,
        // 50 and 50: one part that fades in, one that is whole, and an empty third that the loop
        // skips.
        Cuts(at.X, at.Z, clip.Area.X, clip.Area.Right, clip.Soft.X, x);
        Cuts(at.Y, at.W, clip.Area.Y, clip.Area.Top, clip.Soft.Y, y);
        for (int i = 0; i < 3; i++)
        {
            if (x[i + 1] <= x[i])
                continue;
            float left = Shown(x[i], clip.Area.X, clip.Area.Right, clip.Soft.X);
            float right = Shown(x[i + 1], clip.Area.X, clip.Area.Right, clip.Soft.X);
            for (int j = 0; j < 3; j++)
            {
                if (y[j + 1] <= y[j])
                    continue;
                float bottom = Shown(y[j], clip.Area.Y, clip.Area.Top, clip.Soft.Y);
                float top = Shown(y[j + 1], clip.Area.Y, clip.Area.Top, clip.Soft.Y);
                var part = new Vector4(x[i], y[j], x[i + 1], y[j + 1]);
                // A corner's share is the product of both axes, so half across and half up gives a
                // quarter. The order is lower left, lower right, upper right, upper left, as Write
                // expects.
                Write(texture, part, Part(at, uv, part), color, new Vector4(left * bottom, right * bottom, right * top, left * top));
            }
        }

        static void Cuts(float from, float to, float low, float high, float soft, Span<float> cuts)
        {
            // Soft edges wider than half the clip meet in its middle. Shown divides by the same
            // limit, so the two must change together.
            soft = Math.Min(soft, (high - low) / 2);
            (from, to) = (Math.Max(from, low), Math.Min(to, high));
            cuts[0] = from;
            // Clamp throws when from is above to; Upright has already dropped pieces outside the
            // clip, which would cause that.
            cuts[1] = Math.Clamp(low + soft, from, to);
            cuts[2] = Math.Clamp(high - soft, from, to);
            cuts[3] = to;
        }

        static float Shown(float at, float low, float high, float soft) =>
            soft <= 0 ? 1 : Math.Clamp(Math.Min(at - low, high - at) / Math.Min(soft, (high - low) / 2), 0, 1);
    }

    private static Vector4 Part(Vector4 at, Vector4 uv, Vector4 part)
    {
        // A piece without width or height divides by zero here, but Write drops it before the
        // result is used.
        float x = (uv.Z - uv.X) / (at.Z - at.X);
        float y = (uv.W - uv.Y) / (at.W - at.Y);
        return new Vector4(uv.X + (part.X - at.X) * x, uv.Y + (part.Y - at.Y) * y, uv.X + (part.Z - at.X) * x, uv.Y + (part.W - at.Y) * y);
    }

    private void Write(Texture texture, Vector4 at, Vector4 uv, Color color, Vector4 shown)
    {
        // Tested before Take, so that empty pieces use no room in the list.
        if (at.Z <= at.X || at.W <= at.Y)
            return;
        uint packed = color.Packed;
        bool isWhole = shown == Vector4.One;
        var to = list.Take(texture, material, 1);
        to[0] = new Vertex(new Vector2(at.X, at.Y), new Vector2(uv.X, uv.Y), isWhole ? packed : Times(color, shown.X));
        to[1] = new Vertex(new Vector2(at.Z, at.Y), new Vector2(uv.Z, uv.Y), isWhole ? packed : Times(color, shown.Y));
        to[2] = new Vertex(new Vector2(at.Z, at.W), new Vector2(uv.Z, uv.W), isWhole ? packed : Times(color, shown.Z));
        to[3] = new Vertex(new Vector2(at.X, at.W), new Vector2(uv.X, uv.W), isWhole ? packed : Times(color, shown.W));

        static uint Times(Color color, float part) => (color with { A = color.A * part }).Packed;
    }

    /// <summary>Like <see cref="Quad(Texture, Rect, Rect, Color)"/>, but between pixels too.</summary>
    internal void Free(Texture texture, Rect at, Rect area, Color color)
    {
        // Leaves out the snapping, so a piece can move by less than a pixel. Quad doesn't snap
        // turned ones either.
        if (isStraight)
            Upright(
                texture,
                new Vector4(
                    at.X * toWorld.M11 + toWorld.M41,
                    at.Y * toWorld.M22 + toWorld.M42,
                    at.Right * toWorld.M11 + toWorld.M41,
                    at.Top * toWorld.M22 + toWorld.M42
                ),
                area,
                color
            );
        else
            Quad(texture, at, area, color);
    }

    /// <summary>
    /// Only the clip's area counts here: soft edges become hard. Without a clip, this also lifts
    /// one set earlier.
    /// </summary>
    private void CutHard() => list.Clip = clip.IsSet ? ClipShape.Rectangle(clip.Area) : default;
}
