/*
 * Writes a straight blend of From and To into the first target found on the object: a widget, else
 * a clip panel, else a renderer, whose other colour channels stay.
 */
namespace Zuvivi.Engine;

/// <summary>Fades a widget, a panel or something in the world.</summary>
public sealed class TweenAlpha : WidgetTween
{
    [Authored]
    public float From { get; set; }

    [Authored]
    public float To { get; set; } = 1;

    protected override void Show(float part)
    {
        float alpha = From + (To - From) * part;
        if (Object.Get<Widget>() is { } widget)
            widget.Alpha = alpha;
        else if (Object.Get<ClipPanel>() is { } panel)
            panel.Alpha = alpha;
        else if (Object.Get<Renderer>() is { } renderer)
            renderer.Color = renderer.Color with { A = alpha };
    }
}
