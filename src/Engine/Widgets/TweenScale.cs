/*
 * Blends each axis of the local scale by itself in a straight line, without clamping the result.
 */
namespace Zuvivi.Engine;

/// <summary>Makes an object larger or smaller.</summary>
public sealed class TweenScale : WidgetTween
{
    [Authored]
    public Vector3 From { get; set; } = Vector3.One;

    [Authored]
    public Vector3 To { get; set; } = Vector3.One;

    protected override void Show(float part) => Object.LocalScale = From + (To - From) * part;
}
