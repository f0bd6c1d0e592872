namespace Zuvivi.Worlds;

/// <summary>Lets a piece of scenery ride the waves and drift to and fro about its place.</summary>
public sealed class Bobbing : Component
{
    private const float WaveHeight = 0.025f;
    private const float WaveSpeed = 1.6f;
    private const float DriftSpeed = 0.3f;

    private Vector3 anchor;

    /// <summary>How far it drifts to each side, in world units.</summary>
    [Authored]
    private float drift { get; set; }

    protected override void OnStarted() => anchor = Object.LocalPosition;

    protected override void OnFrame()
    {
        // The place shifts the phase, so that no two pieces move in step.
        double time = Session.Clock.GameTime + anchor.X * 3;
        Object.LocalPosition =
            anchor + new Vector3((float)Math.Sin(time * DriftSpeed) * drift, (float)Math.Sin(time * WaveSpeed) * WaveHeight, 0);
    }
}
