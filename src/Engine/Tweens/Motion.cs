namespace Zuvivi.Engine;

/// <summary>How a motion repeats itself.</summary>
public enum MotionLoop
{
    Restart,
    Yoyo,

    /// <summary>Each run begins where the last one ended.</summary>
    Incremental,
}

/// <summary>
/// A running change of one value, held by its handle. A routine can wait for it. It frees itself when it is done.
/// </summary>
[Pending]
public class Motion : IPending
{
    private protected Motion()
    {
    }

    public bool IsDone { get; private protected set; }

    public bool IsPlaying => !IsDone;

    public static Motion MoveTo(SceneObject target, Vector3 to, float seconds) => new();

    public static Motion LocalMoveTo(SceneObject target, Vector3 to, float seconds) => new();

    public static Motion LocalMoveX(SceneObject target, float to, float seconds) => new();

    public static Motion LocalMoveY(SceneObject target, float to, float seconds) => new();

    public static Motion ScaleTo(SceneObject target, Vector3 to, float seconds) => new();

    /// <summary>Turns the short way to these local angles.</summary>
    public static Motion RotateTo(SceneObject target, Vector3 degrees, float seconds) => new();

    /// <summary>Changes any number through its setter.</summary>
    public static Motion Value(float from, float to, float seconds, Action<float> set) => new();

    public Motion SetEase(EaseKind ease) => this;

    /// <summary>Sets a curve of one's own, from 0 to 1.</summary>
    public Motion SetEase(Func<float, float> curve) => this;

    public Motion SetDelay(float seconds) => this;

    /// <summary>How often it runs; −1 is endless.</summary>
    public Motion SetLoops(int count, MotionLoop loop = MotionLoop.Restart) => this;

    /// <summary>The target is an amount added to where it begins.</summary>
    public Motion SetRelative() => this;

    /// <summary>Runs from the given value to where the object stands now.</summary>
    public Motion From() => this;

    public Motion IgnoreTimeScale() => this;

    /// <summary>Sets the one call at the end; it replaces the one before.</summary>
    public Motion OnComplete(Action? call) => this;

    /// <summary>Ends it where it stands, or at its target. It doesn't call at the end unless it got there.</summary>
    public void Kill(bool complete = false) => IsDone = true;
}
