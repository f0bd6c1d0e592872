namespace Zuvivi.Tutorial;

/// <summary>The fading dots behind a moving finger.</summary>
public sealed class TrailEffect : Renderer
{
    private const float Spacing = 0.09f;
    private const float DotSize = 0.3f;
    private const int MostDots = 24;

    private readonly List<Vector2> dots = [];
    private bool m_PointActive;

    [Authored]
    public Sprite Sprite { get; set; } = null!;

    public override Bounds Bounds => new(Position, new Vector3(2 * MostDots * Spacing, 2 * MostDots * Spacing, 0));

    public void SetEffectActive(bool active)
    {
        m_PointActive = active;
        ClearTrail();
    }

    public void ClearTrail()
    {
        dots.Clear();
        MarkChanged();
    }

    public override void Draw(DrawList list)
    {
        for (int i = 0; i < dots.Count; i++)
        {
            float fresh = 1 - (dots.Count - 1f - i) / MostDots;
            float size = DotSize * (0.4f + 0.6f * fresh);
            list.Quad(
                Sprite.Texture,
                Corners.Of(new Rect(dots[i].X - size / 2, dots[i].Y - size / 2, size, size)),
                Sprite.Area,
                Color with
                {
                    A = Color.A * fresh,
                },
                SharedMaterial
            );
        }
    }

    protected override void OnLateFrame()
    {
        var at = Globals.Vec2(Position);
        if (!m_PointActive || dots.Count > 0 && Vector2.Distance(dots[^1], at) < Spacing)
            return;
        if (dots.Count == MostDots)
            dots.RemoveAt(0);
        dots.Add(at);
        MarkChanged();
    }
}
