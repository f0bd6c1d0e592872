namespace Zuvivi.Hud;

/// <summary>An icon that pulses for a moment and then flies to its bar.</summary>
public sealed class EffectFlyCurrencyBar : Component
{
    private const float k_hitTargetTolerance = 0.1f;
    private const float k_accel = 30;
    private const float k_maxSpeed = 3;
    private const float LongestStep = 0.02f;
    private const float SmallestPulse = 0.2f;
    private const float LargestPulse = 1.2f;

    private static readonly RangeF k_burstVelocityComponentRange = new(1, 3);
    private static readonly RangeF k_burstScaleComponentRange = new(2, 3);

    // Landed icons wait there for the next swarm.
    private static readonly Vector3 parkingPlace = new(-10000, -10000, 0);

    private SceneObject? m_Target;
    private Vector2 m_velocity;
    private float m_accel;
    private float m_maxSpeed;
    private float vectScale;
    private Timer? m_delayTimer;
    private string? poolKey;

    /// <summary>The bar that waits for it; null when it flies elsewhere.</summary>
    public Component_CurrencyBar? CurrencyBar { get; private set; }

    public bool IsFlying { get; private set; }

    private static float RandomPulse => Globals.Random(k_burstScaleComponentRange.Min, k_burstScaleComponentRange.Max);

    public static float DistanceBetweenY(SceneObject a, SceneObject b) => MathF.Abs(a.Position.Y - b.Position.Y);

    public void MoveEffect(Component_CurrencyBar bar)
    {
        CurrencyBar = bar;
        bar.PauseCurrentShowCount = true;
        MoveEffect(bar.m_valueLabel.OrNone()?.Object, k_burstVelocityComponentRange, k_accel, k_maxSpeed);
    }

    /// <param name="template">What the icon was spawned from: it goes back to that pool when it lands.</param>
    public void MoveEffect(SceneObject? target, string? template = null)
    {
        (CurrencyBar, poolKey) = (null, template);
        MoveEffect(target, k_burstVelocityComponentRange, k_accel, k_maxSpeed);
    }

    public void MoveEffect(SceneObject? target, RangeF burstVelocityVariation, float acceleration, float maxSpeed)
    {
        if (!target.Exists())
            GuiManager.ErrorMessage("EffectFlyCurrencyBar Component got a null cell as a target in Init()");
        (m_Target, m_accel, m_maxSpeed) = (target, acceleration, maxSpeed);
        m_velocity = new Vector2(Globals.Random(burstVelocityVariation.Min, burstVelocityVariation.Max), 0);
        m_delayTimer = new Timer(Globals.Random(0.25f, 1));
        vectScale = RandomPulse;
        Object.LocalScale = new Vector3(0, 0, 1);
        IsFlying = true;
    }

    public void HitTarget()
    {
        m_Target = null;
        IsFlying = false;
        Object.Position = parkingPlace;
        m_delayTimer?.Reset();
        Release();
        if (poolKey is not null)
            UIPoolManager.Instance?.UnSpawn(poolKey, Object);
    }

    protected override void OnFrame()
    {
        if (!IsFlying)
            return;
        if (!m_Target.Exists())
        {
            // The bar must not wait for an icon that never comes.
            Release();
            Object.Destroy();
            return;
        }
        float seconds = Session.Clock.FrameTime;
        if (m_delayTimer is { Done: false } pulse)
        {
            pulse.Update(seconds);
            Grow(vectScale * seconds);
            if (Object.LocalScale.X > LargestPulse)
                vectScale = -RandomPulse;
            else if (Object.LocalScale.X < SmallestPulse)
                vectScale = RandomPulse;
            return;
        }
        if (Object.LocalScale.X < 1)
            Grow(RandomPulse * seconds);
        // In one step of a long frame the icon would leap over its bar, and circle it forever.
        for (float left = seconds; left > 0 && m_Target.Exists(); left -= LongestStep)
        {
            if (ReachedTarget())
                HitTarget();
            else
                Fly(m_Target.Position - Object.Position, Math.Min(left, LongestStep));
        }
    }

    protected override void OnDestroyed() => Release();

    public bool ReachedTarget() => m_Target.Exists() && DistanceBetweenY(Object, m_Target) < k_hitTargetTolerance;

    private void Fly(Vector3 way, float seconds)
    {
        var to = new Vector2(way.X, way.Y);
        if (MathF.Abs(to.X) < k_hitTargetTolerance)
            m_velocity.X = 0;
        if (to.Length() > 0.00001f)
            m_velocity += Vector2.Normalize(to) * m_accel * seconds;
        if (m_velocity.Length() > m_maxSpeed)
            m_velocity = Vector2.Normalize(m_velocity) * m_maxSpeed;
        Object.Position += new Vector3(m_velocity * seconds, 0);
    }

    private void Grow(float by) => Object.LocalScale += new Vector3(by, by, 0);

    private void Release()
    {
        if (CurrencyBar.OrNone() is { } bar)
            bar.PauseCurrentShowCount = false;
        CurrencyBar = null;
    }
}
