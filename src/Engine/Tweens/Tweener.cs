namespace Zuvivi.Engine;

/// <summary>
/// Moves, scales, turns, punches, shakes and fades scene objects by named tweens. The names are state: rules ask
/// whether a tween of a name runs. Stopping leaves the object as it stands.
/// </summary>
[Pending]
public static partial class Tweener
{
    public static void Run(TweenPlan plan)
    {
    }

    /// <summary>Stops all tweens of an object.</summary>
    public static void Stop(SceneObject? target)
    {
    }

    public static void Stop(SceneObject? target, string name)
    {
    }

    /// <summary>Stops the tweens whose kind begins so, whatever the case: "Punch" takes both punches.</summary>
    public static void StopKind(SceneObject? target, string prefix)
    {
    }

    public static bool IsRunning(SceneObject? target) => false;

    public static bool IsRunning(SceneObject? target, string name) => false;

    /// <summary>True while any scale-to, scale-by or scale punch runs on the object.</summary>
    public static bool IsScaling(SceneObject? target) => false;

    internal static void Update()
    {
    }
}
