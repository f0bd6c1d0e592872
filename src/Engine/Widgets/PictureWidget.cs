namespace Zuvivi.Engine;

/// <summary>Shows a whole texture, through a material of its own if need be.</summary>
public sealed class PictureWidget : Widget
{
    private Texture? texture;

    [Authored]
    public Texture? Texture
    {
        get => texture;
        set
        {
            if (texture == value)
                return;
            texture = value;
            MarkChanged();
        }
    }

    /// <summary>The part that is shown, from (0, 0) at the lower left to (1, 1).</summary>
    [Authored]
    public Rect Part
    {
        get;
        set
        {
            field = value;
            MarkChanged();
        }
    } = new(0, 0, 1, 1);

    protected override void Paint(WidgetBrush brush)
    {
        if (texture is null)
            return;
        brush.Quad(
            texture,
            Area,
            new Rect(Part.X * texture.Width, (1 - Part.Top) * texture.Height, Part.Width * texture.Width, Part.Height * texture.Height),
            Color
        );
    }
}
