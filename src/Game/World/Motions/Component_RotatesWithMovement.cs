namespace Zuvivi.Worlds;

/// <summary>Turns a picture about its upright axis to where its item goes, or to what it looks at.</summary>
public sealed class Component_RotatesWithMovement : Component
{
    private const float k_degreesPerSecond = 900;

    private DrawnObject? m_drawnObject;
    private Component_BaseAnimTween? m_baseAnim;
    private float m_previousX;
    private Vector3 unflippedAngles;

    /// <summary>Whether it looks about. A turn that has begun ends anyway.</summary>
    [Authored]
    public new bool Enabled { get; set; } = true;

    /// <summary>Looked at, wherever the item itself goes.</summary>
    public DrawnObject? FlipTarget { get; set; }

    public FacingDirectionID m_facing { get; private set; }

    public bool InTheMiddleOfAFlip => m_facing is FacingDirectionID.FlippingLeft or FacingDirectionID.FlippingRight;

    public bool FacingRight => m_facing is FacingDirectionID.FlippingRight or FacingDirectionID.Right;

    protected override void OnStarted()
    {
        m_drawnObject = Get<DrawnObject>();
        m_baseAnim = Get<Component_BaseAnimTween>();
        m_previousX = m_drawnObject.OrNone()?.X ?? Position.X;
        unflippedAngles = Object.LocalAngles;
    }

    protected override void OnLateFrame()
    {
        if (!m_drawnObject.Exists())
            return;
        if (!FlipTarget.Exists())
            FlipTarget = null;
        if (Enabled && m_drawnObject.ShouldCheckForSpriteFlip)
            LookAbout(m_drawnObject);
        m_previousX = m_drawnObject.X;
        if (InTheMiddleOfAFlip)
            Turn(Session.Clock.FrameTime * k_degreesPerSecond);
    }

    private void LookAbout(DrawnObject item)
    {
        float way =
            FlipTarget is { } target ? target.X - item.X
            : m_baseAnim.Exists() && !m_baseAnim.IsStartAnim ? 0
            : item.X - m_previousX;
        // Resetting an item's tweens also resets its rotation, so its actual direction is checked as well.
        if (way > 0 && (m_facing != FacingDirectionID.Right || !LooksRight))
            m_facing = FacingDirectionID.FlippingRight;
        else if (way < 0 && (m_facing != FacingDirectionID.Left || LooksRight))
            m_facing = FacingDirectionID.FlippingLeft;
    }

    private bool LooksRight => Vector3.Transform(Vector3.UnitX, Object.LocalRotation).X < 0;

    private void Turn(float step)
    {
        bool toRight = m_facing == FacingDirectionID.FlippingRight;
        float yaw = Object.LocalAngles.Y;
        if (yaw > 180)
            yaw = 360 - yaw;
        yaw += toRight ? step : -step;
        if (toRight ? yaw >= 180 : yaw <= 0)
        {
            yaw = toRight ? 180 : 0;
            m_facing = toRight ? FacingDirectionID.Right : FacingDirectionID.Left;
        }
        Object.LocalAngles = unflippedAngles with { Y = yaw };
    }
}
