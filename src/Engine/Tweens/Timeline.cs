namespace Zuvivi.Engine;

/// <summary>A sequence of motions and callbacks, played as one.</summary>
public sealed class Timeline : Motion
{
    private readonly List<(float At, Motion? Motion, Action? Call)> entries = [];
    private float length;
    private float lastStart;
    private float shown = -1;
    private int shownRun;

    public Timeline() => SetEase(EaseKind.Linear);

    private protected override float Duration => length;

    /// <summary>Adds a motion after all that is there.</summary>
    public Timeline Append(Motion motion) => Insert(length, motion);

    /// <summary>Adds a motion that begins with the last one.</summary>
    public Timeline Join(Motion motion) => Insert(lastStart, motion);

    /// <summary>Adds a motion at a time of its own. An endless one counts as long as one run.</summary>
    public Timeline Insert(float atSeconds, Motion motion)
    {
        motion.BecomePart();
        entries.Add((atSeconds, motion, null));
        lastStart = atSeconds;
        length = Math.Max(length, atSeconds + (float.IsFinite(motion.Length) ? motion.Length : motion.OneRun));
        return this;
    }

    public Timeline AddInterval(float seconds)
    {
        length += seconds;
        return this;
    }

    public Timeline AddCall(Action call)
    {
        entries.Add((length, null, call));
        return this;
    }

    private protected override void Show(float part, float eased, int run)
    {
        bool isYoyo = Loop == MotionLoop.Yoyo;
        if (run != shownRun)
        {
            Go(isYoyo && shownRun % 2 == 1 ? 0 : length);
            if (!isYoyo)
                Go(0);
            if (!isYoyo || run % 2 == 0)
                shown = -1;
            shownRun = run;
        }
        Go(eased * length);
    }

    private void Go(float now)
    {
        if (now < shown)
        {
            // Seeking back undoes the latest motions first. Callbacks run only when playing forward.
            for (int i = entries.Count - 1; i >= 0; i--)
                if (entries[i] is (var at, { } motion, _) && at + motion.Delay <= shown)
                    motion.GoTo(Math.Max(now - at, motion.Delay));
        }
        else
        {
            foreach (var (at, motion, call) in entries)
            {
                if (at > now)
                    continue;
                if (motion is { IsDone: false })
                    motion.GoTo(now - at);
                else if (at > shown)
                    call?.Invoke();
            }
        }
        shown = now;
    }
}
