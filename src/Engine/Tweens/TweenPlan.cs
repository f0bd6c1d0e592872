namespace Zuvivi.Engine;

/// <summary>What a tween changes, and how.</summary>
public enum TweenKind
{
    MoveTo,
    MoveBy,
    ScaleTo,
    ScaleBy,
    RotateTo,
    RotateBy,
    PunchScale,
    PunchPosition,
    ShakePosition,
    Value,
    Alpha,
    Color,
}

/// <summary>What happens at a tween's end.</summary>
public enum TweenLoop
{
    None = 0,
    Loop = 1,
    PingPong = 2,
}

/// <summary>One tween to be run by the <see cref="Tweener"/>. What isn't set has a sensible default.</summary>
public sealed class TweenPlan
{
    public required SceneObject Target { get; init; }

    /// <summary>By this name it can be stopped and asked for.</summary>
    public string Name { get; init; } = "";

    public required TweenKind Kind { get; init; }

    /// <summary>
    /// Moves, punches and shakes: x and y, in units; scales: x and y; rotations: z, in degrees; values and alpha: x.
    /// What isn't named stays as it is.
    /// </summary>
    public Vector3 To { get; init; }

    /// <summary>Where a punch or shake of the position comes back to, in the parent's space; else to where it began.</summary>
    public Vector3? Rest { get; init; }

    /// <summary>Where a value begins.</summary>
    public float From { get; init; }

    public Color ToColor { get; init; } = Engine.Color.White;

    /// <summary>Seconds for one run.</summary>
    public float Time { get; init; } = 1;

    /// <summary>Seconds before it begins.</summary>
    public float Delay { get; init; }

    public EaseKind Ease { get; init; } = EaseKind.QuadOut;

    public TweenLoop Loop { get; init; }

    /// <summary>Moves in the parent's space; else in the world's.</summary>
    public bool IsLocal { get; init; }

    public bool IgnoresTimeScale { get; init; }

    /// <summary>Called once it has reached its end; endless ones call it at the end of each loop.</summary>
    public Action? OnDone { get; init; }

    /// <summary>Called each frame with the value, or for other kinds with the part of the way that is done.</summary>
    public Action<float>? OnUpdate { get; init; }
}
