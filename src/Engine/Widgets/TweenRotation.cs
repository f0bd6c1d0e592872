namespace Zuvivi.Engine;

/// <summary>Turns an object by degrees. More than 360 are full turns, and it never takes a short way.</summary>
public sealed class TweenRotation : WidgetTween
{
    [Authored]
    public Vector3 From { get; set; }

    [Authored]
    public Vector3 To { get; set; }

    protected override void Show(float part) => Object.LocalRotation = Angles.FromDegrees(From + (To - From) * part);
}
