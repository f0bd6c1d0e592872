namespace Zuvivi.Presentation;

/// <summary>A layer that shifts as the device tilts while the camera is still.</summary>
public sealed class AccelerometerParallaxLayer : Component
{
    private const float K_COLLAPSE_RATE = 0.3f;

    private Vector3 m_startingLocalPosition;

    /// <summary>World units for a full tilt.</summary>
    [Authored]
    public float m_acclerometerSensitivity { get; set; }

    protected override void OnStarted() => m_startingLocalPosition = LocalPosition;

    protected override void OnLateFrame()
    {
        if (Accelerometer.Instance is not { } tilt)
            return;
        var from = m_startingLocalPosition;
        if (tilt.CameraConsideredStill)
            LocalPosition =
                from
                + new Vector3(
                    Vector2.Clamp(Globals.Vec2(tilt.CameraRestDeltaSmoothed), -Vector2.One, Vector2.One) * m_acclerometerSensitivity,
                    0
                );
        else
            LocalPosition = Vector3.Lerp(LocalPosition, from, K_COLLAPSE_RATE) with { Z = from.Z };
    }
}
