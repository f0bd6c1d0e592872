/*
 * Covers the world with quads of one colour and draws nothing inside the hole, so the world shows
 * through there. SetHole stores the corners and asks for a redraw; Draw turns them into rays that
 * point outward and joins each to the next with a soft band and a dark strip. With no hole, one
 * quad around Position is enough.
 */
namespace Zuvivi.Tutorial;

/// <summary>Darkens the whole world but for a convex hole with a soft edge.</summary>
public sealed class HoleShade : Renderer
{
    /// <summary>
    /// Component_FingelGuide widens its press area by half of this, so a change also moves where
    /// presses count.
    /// </summary>
    public const float SoftEdge = 0.45f;
    private const float Reach = 300;
    private const int StepsPerCorner = 5;

    private Vector2[]? hole;

    [Authored]
    public Sprite Sprite { get; set; } = null!;

    public override Bounds Bounds => new(Position, new Vector3(2 * Reach, 2 * Reach, 0));

    /// <param name="corners">World points in clockwise order; null for no hole.</param>
    public void SetHole(Vector2[]? corners)
    {
        hole = corners;
        MarkChanged();
    }

    public override void Draw(DrawList list)
    {
        var (texture, uv) = (Sprite.Texture, Sprite.Area.Center / new Vector2(Sprite.Texture.Width, Sprite.Texture.Height));
        uint dark = Color.Packed;
        uint clear = (Color with { A = 0 }).Packed;
        if (hole is null)
        {
            var middle = Globals.Vec2(Position);
            Quad(
                middle + new Vector2(-Reach, -Reach),
                middle + new Vector2(Reach, -Reach),
                dark,
                middle + new Vector2(Reach, Reach),
                middle + new Vector2(-Reach, Reach),
                dark
            );
            return;
        }
        var rays = Rays(hole);
        // Four corners give 4 * 6 = 24 rays. Neighbours from one corner form a wedge that rounds
        // it; the last ray of a corner and the first of the next share a normal and form a
        // straight strip along the edge.
        for (int i = 0; i < rays.Count; i++)
        {
            var (a, b) = (rays[i], rays[(i + 1) % rays.Count]);
            Vector2 softA = a.From + a.Out * SoftEdge;
            Vector2 softB = b.From + b.Out * SoftEdge;
            Quad(a.From, b.From, clear, softB, softA, dark);
            Quad(softA, softB, dark, b.From + b.Out * Reach, a.From + a.Out * Reach, dark);
        }

        void Quad(Vector2 a, Vector2 b, uint inner, Vector2 c, Vector2 d, uint outer) =>
            list.Quads(
                texture,
                [new Vertex(a, uv, inner), new Vertex(b, uv, inner), new Vertex(c, uv, outer), new Vertex(d, uv, outer)],
                SharedMaterial
            );
    }

    // Each corner sends out a fan of directions between the normals of its two edges.
    private static List<(Vector2 From, Vector2 Out)> Rays(Vector2[] corners)
    {
        var rays = new List<(Vector2, Vector2)>();
        for (int i = 0; i < corners.Length; i++)
        {
            Vector2 before = Normal(corners[(i + corners.Length - 1) % corners.Length], corners[i]);
            Vector2 after = Normal(corners[i], corners[(i + 1) % corners.Length]);
            for (int step = 0; step <= StepsPerCorner; step++)
                rays.Add((corners[i], Vector2.Normalize(Vector2.Lerp(before, after, (float)step / StepsPerCorner))));
        }
        return rays;

        // A quarter turn to the left, which is outward only for clockwise corners: the top edge
        // from (0, 1) to (1, 1) gives (0, 1).
        static Vector2 Normal(Vector2 from, Vector2 to) => Vector2.Normalize(new Vector2(from.Y - to.Y, to.X - from.X));
    }
}
