namespace Zuvivi.Engine;

/// <summary>Moves an object in the space of its parent.</summary>
public sealed class TweenPosition : WidgetTween
{
    [Authored]
    public Vector3 From { get; set; }

    [Authored]
    public Vector3 To { get; set; }

    protected override void Show(float part) => Object.LocalPosition = From + (To - From) * part;
}
