namespace Zuvivi.Worlds;

/// <summary>A pill behind the text of the same object, so that it can be read on any ground.</summary>
public sealed class TextPlate : Renderer
{
    [SharesLife]
    private WorldText? text;
    private Vector2 shown;

    [Authored]
    private Sprite sprite { get; set; } = null!;

    /// <summary>How far it reaches beyond the text on each side, in the text's units.</summary>
    [Authored]
    private Vector2 margin { get; set; }

    public override Bounds Bounds
    {
        get
        {
            var scale = Object.WorldScale;
            return new Bounds(Object.Position, new Vector3(Size.X * scale.X, Size.Y * scale.Y, 0) / 2);
        }
    }

    private Vector2 Size
    {
        get
        {
            if ((text ??= Get<WorldText>()) is not { Text.Length: > 0 } written)
                return default;
            float height = written.Bounds.Size.Y / Math.Max(Object.WorldScale.Y, 1e-6f);
            return new Vector2(written.WrittenWidth, height) + margin * 2;
        }
    }

    public override void Draw(DrawList list)
    {
        var (size, area) = (Size, sprite.Area);
        if (size == default)
            return;
        // The round ends keep their shape, and the middle is stretched.
        float end = Math.Min(sprite.Border.X / area.Height * size.Y, size.X / 2);
        ReadOnlySpan<float> x = [-size.X / 2, end - size.X / 2, size.X / 2 - end, size.X / 2];
        ReadOnlySpan<float> from = [area.X, area.X + sprite.Border.X, area.Right - sprite.Border.Z, area.Right];
        for (int i = 0; i < 3; i++)
            list.Quad(
                sprite.Texture,
                Corners.Of(Rect.FromCorners(x[i], -size.Y / 2, x[i + 1], size.Y / 2)).Through(Object.ToWorld),
                new Rect(from[i], area.Y, from[i + 1] - from[i], area.Height),
                Color,
                SharedMaterial
            );
    }

    protected override void OnLateFrame()
    {
        if (shown == Size)
            return;
        shown = Size;
        MarkChanged();
    }
}
