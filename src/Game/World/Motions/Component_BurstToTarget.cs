/*
 * Flies an item by a velocity that OnFrame pulls towards the target, caps, brakes near the end and
 * then applies to the root. Init must come first, since it places the item and draws the random
 * burst; SetNewTarget does that itself if needed. Arrival doesn't end the flight here: a caller
 * has to ask ReachedTarget and act on it.
 */
namespace Zuvivi.Worlds;

/// <summary>Lets an item burst out in a random direction, then accelerates it towards a target.</summary>
public sealed class Component_BurstToTarget : Component
{
    private const float VelocityRange = 3;
    private const float ACCLERTION = 10;
    private const float MAXSPEED = 4;
    private const float SecondsOfCalm = 1;
    private const float SecondsToDouble = 0.3f;
    private const float FramesBeforeArrival = 6;
    private const float Braked = 0.3f;

    private SceneObject? m_burstTarget;
    private DrawnObject? m_owner;
    private Vector2 m_velocity;
    private float m_accel;
    private float m_maxSpeed;
    private bool m_initialized;
    private float flyTime;

    public void Init(SceneObject? burstTarget, Vector3 startPosition) =>
        Init(burstTarget, startPosition, -VelocityRange, VelocityRange, ACCLERTION, MAXSPEED);

    public void Init(
        SceneObject? burstTarget,
        Vector3 startPosition,
        float burstVelocityVariationMin,
        float burstVelocityVariationMax,
        float acceleration,
        float maxSpeed
    )
    {
        // A missing target leaves an earlier one in place. To drop the target, SetNewTarget is the
        // call to use.
        if (burstTarget.Exists())
            m_burstTarget = burstTarget;
        m_owner = Get<DrawnObject>();
        m_owner?.SetRootPosition(startPosition);
        // The two axes are drawn separately, so with the default range the burst can reach about
        // 4.24 on the diagonal. The first frame of flight then cuts it to the maximum of 4.
        m_velocity = new Vector2(
            Globals.Random(burstVelocityVariationMin, burstVelocityVariationMax),
            Globals.Random(burstVelocityVariationMin, burstVelocityVariationMax)
        );
        (m_accel, m_maxSpeed) = (acceleration, maxSpeed);
        flyTime = 0;
        m_initialized = true;
    }

    /// <summary>Turns to another target; none lets it rest.</summary>
    public void SetNewTarget(SceneObject? target)
    {
        if (!target.Exists())
            m_burstTarget = null;
        else if (m_initialized)
            m_burstTarget = target;
        else
            Init(target, Position);
    }

    /// <summary>
    /// The reach is one frame's travel plus 1, so a fast item doesn't jump past the target
    /// unnoticed. At speed 4 and a frame of 0.02 seconds it is 1.08.
    /// </summary>
    public bool ReachedTarget() =>
        m_burstTarget.Exists()
        && m_owner.Exists()
        && Globals.DistanceBetween(m_owner.Root, m_burstTarget) < m_velocity.Length() * Session.Clock.FrameTime + 1;

    protected override void OnFrame()
    {
        if (!m_initialized || !m_burstTarget.Exists() || !m_owner.Exists() || Game.IsSimulationPaused)
            return;
        float seconds = Session.Clock.FrameTime;
        flyTime += seconds;
        var way = m_burstTarget.Position - m_owner.Position3D;
        float length = way.Length();
        // Right on the target there is no direction, and dividing by the length would give invalid
        // numbers, so the pull is zero there.
        var direction = length > 1e-5f ? new Vector2(way.X, way.Y) / length : Vector2.Zero;
        // The pull is plain for the first second and then grows with time, so that an item
        // circling its target is drawn in at last. At 1.5 seconds the factor is 1.5 / 0.3 = 5,
        // turning an acceleration of 10 into 50.
        m_velocity += direction * (m_accel * seconds * (flyTime <= SecondsOfCalm ? 1 : flyTime / SecondsToDouble));
        float speed = m_velocity.Length();
        if (speed > m_maxSpeed)
        {
            m_velocity *= m_maxSpeed / speed;
            speed = m_maxSpeed;
        }
        // Within six frames' travel the velocity is cut to 0.3 in each frame, which keeps the item
        // from overshooting. The next frame's pull builds it up again.
        if (Globals.DistanceBetween(m_owner.Root, m_burstTarget) < speed * seconds * FramesBeforeArrival)
            m_velocity *= Braked;
        m_owner.MoveRootPosition(m_velocity * seconds);
    }
}
