namespace Zuvivi.Engine;

/// <summary>What decides whether quads can go to the graphics card together.</summary>
internal readonly record struct DrawState(Texture Texture, Material Material, ClipShape Clip);

/// <summary>The quads of one thing, in the order in which they are drawn. They stay until the thing changes.</summary>
public sealed class DrawList
{
    private Vertex[] corners = new Vertex[4];
    private Run[] runs = new Run[1];

    internal struct Run
    {
        public DrawState State;
        public int FirstQuad;
        public int Quads;
    }

    /// <summary>What of the following quads may be seen.</summary>
    public ClipShape Clip { get; set; }

    public int QuadCount { get; private set; }

    internal int RunCount { get; private set; }

    internal ReadOnlySpan<Run> Runs => runs.AsSpan(0, RunCount);

    internal ReadOnlySpan<Vertex> Corners => corners.AsSpan(0, QuadCount * 4);

    /// <param name="area">Pixels in the texture, counted from its top left, as in <see cref="Sprite.Area"/>.</param>
    public void Quad(Texture texture, in Corners at, Rect area, Color color, Material material)
    {
        var to = Take(texture, material, 1);
        uint packed = color.Packed;
        float x = 1f / texture.Width, y = 1f / texture.Height;
        float left = area.X * x, right = area.Right * x, top = area.Y * y, bottom = area.Top * y;
        to[0] = new Vertex(at.BottomLeft, new Vector2(left, bottom), packed);
        to[1] = new Vertex(at.BottomRight, new Vector2(right, bottom), packed);
        to[2] = new Vertex(at.TopRight, new Vector2(right, top), packed);
        to[3] = new Vertex(at.TopLeft, new Vector2(left, top), packed);
    }

    /// <summary>Four corners a quad, going round.</summary>
    public void Quads(Texture texture, ReadOnlySpan<Vertex> corners, Material material) =>
        corners[..(corners.Length / 4 * 4)].CopyTo(Take(texture, material, corners.Length / 4));

    /// <summary>Three corners a triangle.</summary>
    public void Triangles(Texture texture, ReadOnlySpan<Vertex> corners, Material material)
    {
        var to = Take(texture, material, corners.Length / 3);
        for (int i = 0, j = 0; i + 2 < corners.Length; i += 3, j += 4)
        {
            corners.Slice(i, 3).CopyTo(to[j..]);
            to[j + 3] = corners[i + 2];
        }
    }

    internal void Clear()
    {
        QuadCount = RunCount = 0;
        Clip = default;
    }

    /// <summary>Room for so many quads, to be written by the caller: four corners each.</summary>
    public Span<Vertex> Take(Texture texture, Material material, int quads)
    {
        int first = QuadCount;
        QuadCount += quads;
        if (QuadCount * 4 > corners.Length)
            Array.Resize(ref corners, Math.Max(QuadCount * 4, corners.Length * 2));
        if (RunCount > 0)
        {
            ref var last = ref runs[RunCount - 1];
            if (last.State.Texture == texture && last.State.Material == material && last.State.Clip == Clip)
            {
                last.Quads += quads;
                return corners.AsSpan(first * 4, quads * 4);
            }
        }
        if (RunCount == runs.Length)
            Array.Resize(ref runs, RunCount * 2);
        runs[RunCount++] = new Run { State = new DrawState(texture, material, Clip), FirstQuad = first, Quads = quads };
        return corners.AsSpan(first * 4, quads * 4);
    }
}
