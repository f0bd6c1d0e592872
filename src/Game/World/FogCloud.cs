namespace Zuvivi.Worlds;

/// <summary>How the fog over one cell looks: thick among other clouds, low or narrow where things stand beside it.</summary>
public sealed class FogCloud : Component
{
    // Things on open land stand before the clouds behind them; those under the cloud itself stay behind it.
    public const float BeforeItsCell = 0.2f;

    private int thickOrder;

    [Authored] private Sprite?[] pictures { get; set; } = [];

    /// <summary>For open land behind it.</summary>
    [Authored] private Sprite? low { get; set; }

    /// <summary>For open land to its right.</summary>
    [Authored] private Sprite? narrow { get; set; }

    [Authored] private Sprite? corner { get; set; }

    /// <summary>Looks about for land that is open.</summary>
    public void Dress(int x, int y, Func<int, int, bool> isOpen)
    {
        if (Object.Get<SpriteRenderer>() is not { } renderer)
            return;
        bool behind = isOpen(x, y + 1), right = isOpen(x + 1, y);
        renderer.Sprite = behind && right ? corner : behind ? low : right ? narrow : pictures[(x * 5 + y * 3) % pictures.Length];
        // It takes its place among the things only where some stand before it: all others can be drawn as one.
        bool isBehind = isOpen(x, y - 1) || isOpen(x - 1, y) || isOpen(x - 1, y - 1) || isOpen(x, y - 2) || isOpen(x - 1, y - 2);
        renderer.OrderInLayer = isBehind ? 0 : thickOrder;
        renderer.Rests = !isBehind;
        renderer.Color = Shade(x, y) with { A = renderer.Color.A };
    }

    // Wide waves of rose and blue in the shade of the clouds, so that the fog isn't all one white.
    private static Color Shade(int x, int y)
    {
        float warm = MathF.Sin(x * 0.55f + y * 0.21f) * MathF.Cos(y * 0.47f - x * 0.13f);
        float deep = MathF.Sin(x * 0.31f - y * 0.38f + 1);
        return new Color(1.03f + warm * 0.07f, 0.78f + deep * 0.2f, 0.5f, 1);
    }

    protected override void OnCreated() => thickOrder = Object.Get<SpriteRenderer>()?.OrderInLayer ?? 0;
}
