namespace Zuvivi.Engine;

/// <summary>Exponential easing towards a position. It runs on unscaled time.</summary>
internal static class Spring
{
    private const float Near = 0.1f;

    /// <summary>The fraction of the remaining distance to cover in this frame.</summary>
    public static float Part(float strength) => 1 - MathF.Exp(-strength * Session.Clock.UnscaledFrameTime);

    /// <summary>Moves an object for this frame. True when it has arrived.</summary>
    public static bool Step(SceneObject thing, Vector3 to, float strength)
    {
        var next = Vector3.Lerp(thing.LocalPosition, to, Part(strength));
        bool arrives = Vector3.DistanceSquared(next, to) < Near * Near;
        thing.LocalPosition = arrives ? to : next;
        return arrives;
    }
}
