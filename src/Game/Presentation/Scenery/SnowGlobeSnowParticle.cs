namespace Zuvivi.Presentation;

/// <summary>A flake in a snow globe.</summary>
public sealed class SnowGlobeSnowParticle : Component
{
    private const float m_velocityCap = 2;
    private const float k_turnMax = 0.2f;
    private const float k_gravity = -0.001f;
    private const float ChanceOfNewTurn = 0.97f;

    private Vector2 m_velocity;
    private Vector2 m_turn;
    private Vector3 m_previousLocalPosition;

    public SnowGlobeSnowSystem? SnowSystem { get; private set; }

    public float X => LocalPosition.X;

    public float Y => LocalPosition.Y;

    public void RandomizeVelocity() => m_velocity = Any(m_velocityCap);

    public void ChangeTurn() => m_turn = Any(k_turnMax);

    /// <summary>One frame, called by the globe.</summary>
    public void UpdateSnow()
    {
        if (SnowSystem.OrNone() is not { } globe)
            return;
        float seconds = Session.Clock.FrameTime;
        if (globe.WasShaken)
        {
            RandomizeVelocity();
            m_velocity *= Globals.Random(10, 50);
        }
        m_velocity.Y += k_gravity * seconds;
        var at = Globals.Vec2(LocalPosition) + m_velocity;
        m_velocity -= m_velocity * (Globals.Random(0, 0.05f) * seconds);
        m_velocity = Vector2.Clamp(m_velocity, new Vector2(-m_velocityCap), new Vector2(m_velocityCap));
        at += m_velocity * seconds;
        if (at.Length() >= globe.GlobeRadius)
        {
            at = Globals.Vec2(m_previousLocalPosition);
            m_velocity = -m_velocity * (Globals.Random(0.3f, 0.6f) * seconds) + m_turn * seconds;
            if (Globals.Random(1) < ChanceOfNewTurn)
                ChangeTurn();
        }
        LocalPosition = m_previousLocalPosition = new Vector3(at, 0);
    }

    protected override void OnCreated()
    {
        SnowSystem = Object.GetAbove<SnowGlobeSnowSystem>();
        m_previousLocalPosition = LocalPosition;
        RandomizeVelocity();
        ChangeTurn();
    }

    private static Vector2 Any(float most) => new(Globals.Random(-most, most), Globals.Random(-most, most));
}
