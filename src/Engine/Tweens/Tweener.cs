namespace Zuvivi.Engine;

/// <summary>
/// Moves, scales, rotates, punches, shakes and fades scene objects with named tweens. Game rules query tweens by name. Stopping a
/// tween, or deactivating its object, leaves the object as it is.
/// </summary>
public static class Tweener
{
    private sealed class State
    {
        public readonly List<RunningTween> Running = [];
        public readonly List<Motion> Motions = [];
    }

    private static readonly string[] kindNames = Enum.GetNames<TweenKind>();

    private static State My => Session.Of<State>();

    /// <summary>Tweens under way, for tests that look for left-overs.</summary>
    public static int Count => My.Running.Count;

    /// <summary>Starts a tween. It first writes in this frame's tween step, from where the object stands then.</summary>
    public static void Run(TweenPlan plan)
    {
        if (!plan.Target.Exists())
            return;
        var tween = new RunningTween(plan) { NextOfTarget = plan.Target.FirstTween };
        plan.Target.FirstTween = tween;
        My.Running.Add(tween);
    }

    /// <summary>Stops all tweens of an object.</summary>
    public static void Stop(SceneObject? target) => Stop(target, static (_, _) => true, "");

    public static void Stop(SceneObject? target, string name) => Stop(target, static (tween, name) => tween.Plan.Name == name, name);

    /// <summary>Stops the tweens whose kind begins so, whatever the case: "Punch" takes both punches.</summary>
    public static void StopKind(SceneObject? target, string prefix) =>
        Stop(target, static (tween, prefix) => KindName(tween).StartsWith(prefix, StringComparison.OrdinalIgnoreCase), prefix);

    public static bool IsRunning(SceneObject? target) => target?.FirstTween is not null;

    public static bool IsRunning(SceneObject? target, string name)
    {
        for (var tween = target?.FirstTween; tween is not null; tween = tween.NextOfTarget)
            if (tween.Plan.Name == name)
                return true;
        return false;
    }

    /// <summary>True while any scale-to, scale-by or scale punch runs on the object.</summary>
    public static bool IsScaling(SceneObject? target)
    {
        for (var tween = target?.FirstTween; tween is not null; tween = tween.NextOfTarget)
            if (tween.Plan.Kind is TweenKind.ScaleTo or TweenKind.ScaleBy or TweenKind.PunchScale)
                return true;
        return false;
    }

    internal static void Add(Motion motion) => My.Motions.Add(motion);

    internal static void Update()
    {
        var my = My;
        var clock = Session.Clock;
        var running = my.Running;
        for (int i = 0, count = running.Count; i < count; i++)
        {
            var tween = running[i];
            float seconds = tween.Plan.IgnoresTimeScale ? clock.UnscaledFrameTime : clock.FrameTime;
            if (tween.Plan.Target.IsDestroyed)
                tween.IsOver = true;
            if (tween.IsOver || seconds == 0 || !tween.Plan.Target.ActiveInHierarchy)
                continue;
            try
            {
                tween.Step(seconds);
            }
            catch (Exception error)
            {
                Remove(tween);
                World.Current.Report(error, $"the tween \"{tween.Plan.Name}\" of {tween.Plan.Target}");
            }
        }
        running.RemoveAll(static tween => tween.IsOver);

        var motions = my.Motions;
        for (int i = 0, count = motions.Count; i < count; i++)
        {
            try
            {
                motions[i].Step(clock);
            }
            catch (Exception error)
            {
                motions[i].Kill();
                World.Current.Report(error, "a motion");
            }
        }
        motions.RemoveAll(static motion => motion.IsDone || motion.IsPart);
    }

    internal static void Remove(RunningTween tween) =>
        Stop(tween.Plan.Target, static (found, wanted) => ReferenceEquals(found, wanted), tween);

    private static string KindName(RunningTween tween) => kindNames[(int)tween.Plan.Kind];

    private static void Stop<T>(SceneObject? target, Func<RunningTween, T, bool> isMeant, T argument)
    {
        if (target is null)
            return;
        RunningTween? last = null;
        for (var tween = target.FirstTween; tween is not null; tween = tween.NextOfTarget)
        {
            if (!isMeant(tween, argument))
            {
                last = tween;
                continue;
            }
            tween.IsOver = true;
            if (last is null)
                target.FirstTween = tween.NextOfTarget;
            else
                last.NextOfTarget = tween.NextOfTarget;
        }
    }
}
