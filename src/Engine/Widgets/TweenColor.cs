namespace Zuvivi.Engine;

/// <summary>Changes the colour of a widget or of something in the world.</summary>
public sealed class TweenColor : WidgetTween
{
    [Authored]
    public Color From { get; set; } = Color.White;

    [Authored]
    public Color To { get; set; } = Color.White;

    protected override void Show(float part)
    {
        var color = Color.Lerp(From, To, part);
        if (Object.Get<Widget>() is { } widget)
            widget.Color = color;
        else if (Object.Get<Renderer>() is { } renderer)
            renderer.Color = color;
    }
}
