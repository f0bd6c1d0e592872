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
/// A tween of one value, used through its handle. A routine can wait for it. It starts by itself, and is released when it ends or its
/// object is destroyed.
/// </summary>
public abstract class Motion : IPending
{
    private Func<float, float>? curve;
    private EaseKind ease = EaseKind.QuadOut;
    private Action? complete;
    private bool ignoresTimeScale;
    private double elapsed;

    private protected Motion() => Tweener.Add(this);

    public bool IsDone { get; private set; }

    public bool IsPlaying => !IsDone;

    /// <summary>Seconds until its end, delay and loops included.</summary>
    public float Length => Loops < 0 ? float.PositiveInfinity : Delay + Loops * Duration;

    private protected abstract float Duration { get; }

    internal float Delay { get; private set; }

    private protected int Loops { get; private set; } = 1;

    private protected MotionLoop Loop { get; private set; }

    private protected bool IsFrom { get; private set; }

    private protected virtual bool IsOrphan => false;

    public static Motion MoveTo(SceneObject target, Vector3 to, float seconds) =>
        new ObjectMotion(target, to, seconds, static o => o.Position, static (o, value) => o.Position = value);

    public static Motion LocalMoveTo(SceneObject target, Vector3 to, float seconds) =>
        new ObjectMotion(target, to, seconds, static o => o.LocalPosition, static (o, value) => o.LocalPosition = value);

    public static Motion LocalMoveX(SceneObject target, float to, float seconds) =>
        new ObjectMotion(
            target,
            new(to, 0, 0),
            seconds,
            static o => new(o.LocalPosition.X, 0, 0),
            static (o, value) => o.LocalPosition = o.LocalPosition with { X = value.X }
        );

    public static Motion LocalMoveY(SceneObject target, float to, float seconds) =>
        new ObjectMotion(
            target,
            new(0, to, 0),
            seconds,
            static o => new(0, o.LocalPosition.Y, 0),
            static (o, value) => o.LocalPosition = o.LocalPosition with { Y = value.Y }
        );

    public static Motion ScaleTo(SceneObject target, Vector3 to, float seconds) =>
        new ObjectMotion(target, to, seconds, static o => o.LocalScale, static (o, value) => o.LocalScale = value);

    /// <summary>Turns the short way to these local angles.</summary>
    public static Motion RotateTo(SceneObject target, Vector3 degrees, float seconds) =>
        new ObjectMotion(target, degrees, seconds, static o => o.LocalAngles, static (o, value) => o.LocalAngles = value) { IsTurn = true };

    /// <summary>Changes any number through its setter.</summary>
    public static Motion Value(float from, float to, float seconds, Action<float> set) => new ValueMotion(from, to, seconds, set);

    public Motion SetEase(EaseKind ease)
    {
        this.ease = ease;
        curve = null;
        return this;
    }

    /// <summary>Sets a curve of one's own, from 0 to 1.</summary>
    public Motion SetEase(Func<float, float> curve)
    {
        this.curve = curve;
        return this;
    }

    public Motion SetDelay(float seconds)
    {
        Delay = seconds;
        return this;
    }

    /// <summary>How often it runs; −1 is endless.</summary>
    public Motion SetLoops(int count, MotionLoop loop = MotionLoop.Restart)
    {
        Loops = count == 0 ? 1 : count;
        Loop = loop;
        return this;
    }

    /// <summary>Runs from the given value to where the object stands when it begins.</summary>
    public Motion From()
    {
        IsFrom = true;
        return this;
    }

    public Motion IgnoreTimeScale()
    {
        ignoresTimeScale = true;
        return this;
    }

    /// <summary>Sets the completion callback, replacing the previous one.</summary>
    public Motion OnComplete(Action? call)
    {
        complete = call;
        return this;
    }

    /// <summary>Stops it where it is, or at its target. The completion callback runs only if it reached the target.</summary>
    public void Kill(bool complete = false)
    {
        if (IsDone)
            return;
        if (complete && Loops > 0)
            GoTo(Length);
        IsDone = true;
    }

    internal void Step(Clock clock)
    {
        if (IsDone || IsPart)
            return;
        if (IsOrphan)
        {
            IsDone = true;
            return;
        }
        float seconds = ignoresTimeScale ? clock.UnscaledFrameTime : clock.FrameTime;
        if (seconds == 0)
            return;
        elapsed += seconds;
        GoTo(elapsed);
    }

    /// <summary>Hands it over to a timeline, which moves it from now on.</summary>
    internal void BecomePart() => IsPart = true;

    internal bool IsPart { get; private set; }

    internal float OneRun => Delay + Duration;

    /// <summary>Seeks to a time in seconds. Seeking back makes a finished motion active again.</summary>
    internal void GoTo(double time)
    {
        time -= Delay;
        if (time < 0 || IsOrphan)
            return;
        float duration = Duration;
        double runs = duration > 0 ? time / duration : Math.Abs(Loops);
        bool isEnd = Loops > 0 && runs >= Loops;
        int run = isEnd ? Loops - 1 : (int)runs;
        float part = isEnd ? 1 : (float)(runs - run);
        bool isBack = Loop == MotionLoop.Yoyo && run % 2 == 1;
        if (isBack)
            part = 1 - part;
        bool wasDone = IsDone;
        IsDone = isEnd;
        Show(part, curve?.Invoke(part) ?? Ease.At(ease, part), run);
        if (isEnd && !wasDone)
            complete?.Invoke();
    }

    /// <param name="part">The normalised time within the loop.</param>
    /// <param name="eased">The eased progress.</param>
    /// <param name="run">The loop's index, from 0.</param>
    private protected abstract void Show(float part, float eased, int run);
}
