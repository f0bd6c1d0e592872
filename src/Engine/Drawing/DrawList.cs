using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Zuvivi.Engine;

/// <summary>The state that quads must share to be batched.</summary>
internal readonly record struct DrawState(Texture Texture, Material Material, ClipShape Clip);

/// <summary>The quads of one drawable in drawing order, cached until it changes.</summary>
public class DrawList
{
    // Most drawables are one quad, which is stored inline to avoid a cache miss.
    private FourCorners single;
    private Run first;
    private Vertex[]? corners;
    private Run[]? runs;

    [InlineArray(4)]
    private struct FourCorners
    {
        private Vertex corner;
    }

    internal struct Run
    {
        public DrawState State;
        public int FirstQuad;
        public int Quads;
    }

    /// <summary>The clip region of the following quads.</summary>
    public ClipShape Clip { get; set; }

    public int QuadCount { get; private set; }

    internal int RunCount { get; private set; }

    internal ReadOnlySpan<Run> Runs => AllRuns[..RunCount];

    internal ReadOnlySpan<Vertex> Corners => AllCorners[..(QuadCount * 4)];

    private Span<Vertex> AllCorners => corners is null ? MemoryMarshal.CreateSpan(ref single[0], 4) : corners;

    private Span<Run> AllRuns => runs is null ? new Span<Run>(ref first) : runs;

    /// <param name="area">Pixels in the texture, counted from its top left, as in <see cref="Sprite.Area"/>.</param>
    public void Quad(Texture texture, in Corners at, Rect area, Color color, Material material)
    {
        var to = Take(texture, material, 1);
        uint packed = color.Packed;
        float x = 1f / texture.Width;
        float y = 1f / texture.Height;
        float left = area.X * x;
        float right = area.Right * x;
        float top = area.Y * y;
        float bottom = area.Top * y;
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

    /// <summary>Reserves quads for the caller to write: four vertices each.</summary>
    public Span<Vertex> Take(Texture texture, Material material, int quads)
    {
        int start = QuadCount * 4;
        QuadCount += quads;
        if (QuadCount * 4 > AllCorners.Length)
            Grow(ref corners, AllCorners, QuadCount * 4);
        if (RunCount > 0)
        {
            ref var last = ref AllRuns[RunCount - 1];
            if (last.State.Texture == texture && last.State.Material == material && last.State.Clip == Clip)
            {
                last.Quads += quads;
                return AllCorners.Slice(start, quads * 4);
            }
            if (RunCount == AllRuns.Length)
                Grow(ref runs, AllRuns, RunCount + 1);
        }
        AllRuns[RunCount++] = new Run
        {
            State = new DrawState(texture, material, Clip),
            FirstQuad = start / 4,
            Quads = quads,
        };
        return AllCorners.Slice(start, quads * 4);
    }

    private static void Grow<T>(ref T[]? array, Span<T> old, int atLeast)
    {
        var larger = new T[Math.Max(atLeast, old.Length * 2)];
        old.CopyTo(larger);
        array = larger;
    }
}
