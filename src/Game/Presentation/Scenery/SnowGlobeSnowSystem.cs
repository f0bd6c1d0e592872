namespace Zuvivi.Presentation;

/// <summary>A snow globe whose flakes whirl when it is shaken.</summary>
public sealed class SnowGlobeSnowSystem : Component
{
    private const int m_moveHistorySize = 3;
    private const float m_moveThreshold = 0.02f;

    private readonly Queue<Vector2> m_moveHistory = new();
    private Vector3 m_previousPosition;
    private List<SnowGlobeSnowParticle> m_snow = [];

    [Authored]
    public SceneObject? m_sideMarker_left { get; set; }

    [Authored]
    public SceneObject? m_sideMarker_right { get; set; }

    public bool HadMovmentLastFrame { get; private set; }

    public bool HasMovement { get; private set; }

    public bool WasShaken { get; private set; }

    /// <summary>Mean movement, per second.</summary>
    public Vector2 ResidualVelocity { get; private set; }

    public float GlobeRadius { get; private set; }

    public float X => Position.X;

    public float Y => Position.Y;

    public float DeltaX => X - m_previousPosition.X;

    public float DeltaY => Y - m_previousPosition.Y;

    public void CheckForMovement()
    {
        var way = new Vector2(DeltaX, DeltaY);
        HasMovement = MathF.Abs(way.X) >= m_moveThreshold || MathF.Abs(way.Y) >= m_moveThreshold;
        m_moveHistory.Enqueue(way);
        if (m_moveHistory.Count > m_moveHistorySize)
            m_moveHistory.Dequeue();
        if (Session.Clock.FrameTime == 0)
            return;
        var sum = Vector2.Zero;
        foreach (var step in m_moveHistory)
            sum += step;
        ResidualVelocity = sum / m_moveHistory.Count / Session.Clock.FrameTime;
    }

    /// <summary>A long movement shakes it every other frame.</summary>
    public void CheckForShake() => WasShaken = !WasShaken && HadMovmentLastFrame && HasMovement;

    protected override void OnCreated() => m_snow = Object.GetAllBelow<SnowGlobeSnowParticle>(includeInactive: true);

    protected override void OnStarted()
    {
        m_previousPosition = Position;
        if (m_sideMarker_left.OrNone() is { } left && m_sideMarker_right.OrNone() is { } right)
            GlobeRadius = MathF.Abs(right.LocalPosition.X - left.LocalPosition.X) * 0.5f;
    }

    protected override void OnFrame()
    {
        HadMovmentLastFrame = HasMovement;
        CheckForMovement();
        CheckForShake();
        m_previousPosition = Position;
        foreach (var flake in m_snow)
            flake.UpdateSnow();
    }
}
