namespace Zuvivi.Engine;

/// <summary>The effect drawn behind the letters.</summary>
public enum TextEffect
{
    None,
    Shadow,
    Outline,
}

/// <summary>Where a text stands in its rectangle.</summary>
public enum TextAlign
{
    Center,
    Left,
    Right,
    TopLeft,
    Top,
    TopRight,
    BottomLeft,
    Bottom,
    BottomRight,
}

/// <summary>How a laid out text is drawn.</summary>
internal struct TextLook
{
    /// <summary>Size of the letters in units of the thing that shows them.</summary>
    public float Size;

    /// <summary>Added to the height of each line.</summary>
    public float Spacing;

    public TextAlign Align;
    public Rect Box;
    public Color Color;
    public TextEffect Effect;
    public Color EffectColor;

    /// <summary>Width of the pen that draws the outline, in parts of the size.</summary>
    public float EffectWidth;

    public int MostLines;
}
