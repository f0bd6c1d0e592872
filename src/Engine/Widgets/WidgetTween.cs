namespace Zuvivi.Engine;

/// <summary>Changes something of its object over time. It runs while it is enabled, and disables itself at its end.</summary>
public abstract class WidgetTween : Component
{
    private float delayed;
    private int direction = 1;

    /// <summary>Seconds from one end to the other.</summary>
    [Authored]
    public float Time { get; set; } = 1;

    [Authored]
    public float Delay { get; set; }

    [Authored]
    public EaseKind Ease { get; set; } = EaseKind.Linear;

    [Authored]
    public TweenStyle Style { get; set; }

    [Authored]
    public bool IgnoresTimeScale { get; set; } = true;

    /// <summary>How far it is, from 0 to 1.</summary>
    public float Part { get; private set; }

    /// <summary>Called at each end; a new listener replaces the one before.</summary>
    public Action? Finished { get; set; }

    /// <summary>Goes on from where it is, to its end or back to its beginning.</summary>
    public void Play(bool forward = true)
    {
        direction = forward ? 1 : -1;
        Enabled = true;
    }

    /// <summary>Puts it back to its beginning; it runs on if it ran.</summary>
    [Authored]
    public void Reset()
    {
        delayed = 0;
        Part = direction > 0 ? 0 : 1;
        Show();
    }

    /// <summary>Begins anew and plays forward.</summary>
    [Authored]
    public void Restart()
    {
        direction = 1;
        Reset();
        Enabled = true;
    }

    protected override void OnFrame()
    {
        float passed = IgnoresTimeScale ? Session.Clock.UnscaledFrameTime : Session.Clock.FrameTime;
        if (delayed < Delay)
        {
            delayed += passed;
            return;
        }
        Part += direction * (Time > 0 ? passed / Time : 1);
        bool ends = direction > 0 ? Part >= 1 : Part <= 0;
        if (ends && Style == TweenStyle.Loop)
        {
            Part -= MathF.Floor(Part);
        }
        else if (ends)
        {
            Part = Math.Clamp(Part, 0, 1);
            if (Style == TweenStyle.PingPong)
                direction = -direction;
            else
                Enabled = false;
        }
        Show();
        if (ends && Style == TweenStyle.Once)
            Finished?.Invoke();
    }

    /// <summary>Applies a progress value: 0 is the beginning, 1 the end; easing may overshoot.</summary>
    protected abstract void Show(float part);

    private void Show()
    {
        if (Object is not null)
            Show(Engine.Ease.At(Ease, Part));
    }
}
