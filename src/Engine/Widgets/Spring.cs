namespace Zuvivi.Engine;

/// <summary>Brings things to a place quickly at first, then ever more slowly. Game time may stand still meanwhile.</summary>
internal static class Spring
{
    private const float Near = 0.1f;

    /// <summary>The part of the way that is left which this frame takes.</summary>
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
