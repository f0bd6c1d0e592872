namespace Zuvivi.Foundation;

public enum FacingDirectionID
{
    Left = 0,
    FlippingLeft = 1,
    FlippingRight = 2,
    Right = 3,
}

/// <summary>Turns a picture about its upright axis so that it faces where it goes.</summary>
public sealed partial class QVRotator : Component
{
    private const float k_degreesPerSecond = 900;

    private FacingDirectionID m_facing = FacingDirectionID.Left;
    private Vector3 m_previousPosition;
    private Quaternion m_unflippedRotation;

    /// <summary>Off, it starts no flip, but ends one that is under way.</summary>
    [Authored]
    public new bool Enabled { get; set; } = true;

    public FacingDirectionID Facing => m_facing;

    public bool InTheMiddleOfAFlip => m_facing is FacingDirectionID.FlippingLeft or FacingDirectionID.FlippingRight;

    /// <summary>Turns the object about its own upright axis.</summary>
    public void SetYRotation(float newDegrees) =>
        Object.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitY, newDegrees * MathF.PI / 180);

    protected override void OnStarted()
    {
        m_previousPosition = Position;
        m_unflippedRotation = Object.LocalRotation;
    }

    protected override void OnLateFrame()
    {
        if (Enabled)
            FlipIfNeeded_BasedOnMovement();
        if (InTheMiddleOfAFlip)
            ContinueFlip();
        m_previousPosition = Position;
    }

    private void FlipIfNeeded_BasedOnMovement()
    {
        float moved = Position.X - m_previousPosition.X;
        if (moved > 0 && m_facing != FacingDirectionID.Right)
            m_facing = FacingDirectionID.FlippingRight;
        else if (moved < 0 && m_facing != FacingDirectionID.Left)
            m_facing = FacingDirectionID.FlippingLeft;
    }

    private void ContinueFlip()
    {
        bool toRight = m_facing == FacingDirectionID.FlippingRight;
        float step = k_degreesPerSecond * Session.Clock.FrameTime * (toRight ? 1 : -1);
        float angle = Object.LocalAngles.Y + step;
        if (toRight ? angle < 180 : angle > 0)
        {
            SetYRotation(step);
            return;
        }
        var unflipped = Angles.ToDegrees(m_unflippedRotation);
        Object.WorldAngles = unflipped with { Y = toRight ? 180 : 0 };
        m_facing = toRight ? FacingDirectionID.Right : FacingDirectionID.Left;
    }
}
