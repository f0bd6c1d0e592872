namespace Zuvivi.Engine;

/// <summary>How a sprite fills its rectangle.</summary>
public enum SpriteKind
{
    /// <summary>Stretched as a whole.</summary>
    Simple,

    /// <summary>Corners keep their size, edges and middle are stretched.</summary>
    Sliced,

    /// <summary>Repeated in its own size.</summary>
    Tiled,

    /// <summary>Shown only in part, by <see cref="SpriteWidget.Fill"/>.</summary>
    Filled,
}

/// <summary>Where a filled sprite begins.</summary>
public enum FillDirection
{
    LeftToRight,
    RightToLeft,
    BottomToTop,
    TopToBottom,

    /// <summary>Clockwise from the top, like a clock.</summary>
    Round,
}

/// <summary>Shows a sprite.</summary>
public sealed class SpriteWidget : Widget
{
    private Sprite? sprite;
    private string spriteName = "";

    [Authored]
    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            if (sprite == value)
                return;
            sprite = value;
            spriteName = value?.Name ?? "";
            MarkChanged();
        }
    }

    /// <summary>Name of the sprite; one that doesn't exist shows nothing and is reported.</summary>
    public string SpriteName
    {
        get => spriteName;
        set
        {
            value ??= "";
            if (spriteName == value)
                return;
            Sprite = value.Length == 0 ? null : Resources.Load<Sprite>(value);
            spriteName = value;
            if (Sprite is null && value.Length > 0)
                Session.Log.Warning($"{this} finds no sprite \"{value}\".");
        }
    }

    [Authored]
    public SpriteKind Kind
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>How much of a filled sprite is shown, from 0 to 1.</summary>
    [Authored]
    public float Fill
    {
        get;
        set => Set(ref field, Math.Clamp(value, 0, 1));
    } = 1;

    [Authored]
    public FillDirection FillDirection
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Size of the corners of a sliced sprite, or of the pieces of a tiled one, against their own.</summary>
    [Authored]
    public float BorderScale
    {
        get;
        set => Set(ref field, value);
    } = 1;

    /// <summary>Keeps the sprite's proportions: it is shown as large as fits, in the middle.</summary>
    [Authored]
    public bool KeepsShape
    {
        get;
        set => Set(ref field, value);
    }

    [Authored]
    public bool FlipX
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>The sprite's own size in units: a hundredth of a world unit on the board is one unit here.</summary>
    public Vector2 NaturalSize => sprite is null ? default : new Vector2(sprite.Area.Width, sprite.Area.Height) / Density;

    private float Density => sprite!.PixelsPerUnit / 100;

    protected override void Paint(WidgetBrush brush)
    {
        if (sprite is null)
            return;
        switch (Kind)
        {
            case SpriteKind.Sliced when sprite.Border != default:
                DrawSliced(brush, sprite);
                break;
            case SpriteKind.Tiled:
                DrawTiled(brush, sprite);
                break;
            case SpriteKind.Filled:
                DrawFilled(brush, sprite);
                break;
            default:
                DrawPart(brush, sprite, Shape(sprite), sprite.Area);
                break;
        }
    }

    private Rect Shape(Sprite sprite)
    {
        var area = Area;
        if (!KeepsShape || sprite.Area.Width <= 0 || sprite.Area.Height <= 0)
            return area;
        float scale = Math.Min(area.Width / sprite.Area.Width, area.Height / sprite.Area.Height);
        var size = new Vector2(sprite.Area.Width, sprite.Area.Height) * scale;
        var low = area.Center - size / 2;
        return new Rect(low.X, low.Y, size.X, size.Y);
    }

    private void DrawPart(WidgetBrush brush, Sprite sprite, Rect at, Rect area)
    {
        if (FlipX)
        {
            var whole = Area;
            at = new Rect(whole.X * 2 + whole.Width - at.X, at.Y, -at.Width, at.Height);
        }
        brush.Quad(sprite.Texture, at, area, Color);
    }

    private void DrawSliced(WidgetBrush brush, Sprite sprite)
    {
        var (at, area, border) = (Area, sprite.Area, sprite.Border);
        float unit = BorderScale / Density;
        // Corners that don't fit get smaller together, so that they keep their shape.
        unit = Math.Min(unit, Math.Min(at.Width / Math.Max(border.X + border.Z, 1e-3f), at.Height / Math.Max(border.Y + border.W, 1e-3f)));
        Span<float> x = [at.X, at.X + border.X * unit, at.Right - border.Z * unit, at.Right];
        Span<float> y = [at.Y, at.Y + border.Y * unit, at.Top - border.W * unit, at.Top];
        Span<float> u = [area.X, area.X + border.X, area.Right - border.Z, area.Right];
        Span<float> v = [area.Top, area.Top - border.Y, area.Y + border.W, area.Y];
        for (int row = 0; row < 3; row++)
        for (int column = 0; column < 3; column++)
            if (x[column + 1] > x[column] && y[row + 1] > y[row])
            {
                var part = new Rect(u[column], v[row + 1], u[column + 1] - u[column], v[row] - v[row + 1]);
                // Squeezed edges would be a blur, so they are cut.
                if (column == 1 && row != 1 && border.X + border.Z > 0)
                    part = Middle(part, part.Width - (x[2] - x[1]) / unit, 0);
                else if (row == 1 && column != 1 && border.Y + border.W > 0)
                    part = Middle(part, 0, part.Height - (y[2] - y[1]) / unit);
                DrawPart(brush, sprite, Rect.FromCorners(x[column], y[row], x[column + 1], y[row + 1]), part);
            }

        static Rect Middle(Rect part, float lessWidth, float lessHeight)
        {
            (lessWidth, lessHeight) = (Math.Max(lessWidth, 0), Math.Max(lessHeight, 0));
            return new Rect(part.X + lessWidth / 2, part.Y + lessHeight / 2, part.Width - lessWidth, part.Height - lessHeight);
        }
    }

    private void DrawTiled(WidgetBrush brush, Sprite sprite)
    {
        var (at, area) = (Area, sprite.Area);
        var tile = NaturalSize * BorderScale;
        if (tile.X < 1 || tile.Y < 1)
            return;
        for (float y = at.Y; y < at.Top; y += tile.Y)
        for (float x = at.X; x < at.Right; x += tile.X)
        {
            float width = Math.Min(tile.X, at.Right - x);
            float height = Math.Min(tile.Y, at.Top - y);
            float shown = height / tile.Y * area.Height;
            DrawPart(brush, sprite, new Rect(x, y, width, height), new Rect(area.X, area.Top - shown, width / tile.X * area.Width, shown));
        }
    }

    private void DrawFilled(WidgetBrush brush, Sprite sprite)
    {
        var (at, area) = (Shape(sprite), sprite.Area);
        if (Fill <= 0)
            return;
        if (FillDirection == FillDirection.Round)
        {
            DrawRound(brush, sprite, at, area);
            return;
        }
        bool isWide = FillDirection is FillDirection.LeftToRight or FillDirection.RightToLeft;
        float width = isWide ? Fill : 1;
        float height = isWide ? 1 : Fill;
        float x = FillDirection == FillDirection.RightToLeft ? 1 - Fill : 0;
        float y = FillDirection == FillDirection.TopToBottom ? 1 - Fill : 0;
        DrawPart(
            brush,
            sprite,
            new Rect(at.X + x * at.Width, at.Y + y * at.Height, width * at.Width, height * at.Height),
            new Rect(area.X + x * area.Width, area.Y + (1 - y - height) * area.Height, width * area.Width, height * area.Height)
        );
    }

    // Slices of an eighth of a turn from the middle to the edge, the last one cut where the filling ends.
    private void DrawRound(WidgetBrush brush, Sprite sprite, Rect at, Rect area)
    {
        const int slices = 8;
        for (int i = 0; i < slices && Fill * slices > i; i++)
        {
            var from = Edge(i);
            var to = Edge(Math.Min(i + 1, Fill * slices));
            brush.Triangle(sprite.Texture, At(new Vector2(0.5f)), At(from), At(to), In(new Vector2(0.5f)), In(from), In(to), Color);
        }

        Vector2 At(Vector2 part) => new(at.X + part.X * at.Width, at.Y + part.Y * at.Height);

        Vector2 In(Vector2 part) => new(area.X + part.X * area.Width, area.Top - part.Y * area.Height);

        // The point on the unit square's edge at an angle in eighths of a turn.
        static Vector2 Edge(float eighths)
        {
            var (sin, cos) = MathF.SinCos(eighths * MathF.PI / 4);
            return new Vector2(0.5f) + new Vector2(sin, cos) / Math.Max(MathF.Abs(sin), MathF.Abs(cos)) / 2;
        }
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkChanged();
    }
}
