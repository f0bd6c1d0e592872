namespace Zuvivi.Engine;

public enum TouchPhase
{
    Began,
    Moved,
    Stationary,
    Ended,
    Cancelled,
}

/// <summary>One finger on the screen, in pixels from the bottom left.</summary>
public readonly record struct Touch(long Id, Vector2 Position, TouchPhase Phase, Vector2 Delta = default);
