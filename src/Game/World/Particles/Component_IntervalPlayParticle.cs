namespace Zuvivi.Worlds;

/// <summary>Plays an effect again and again, with pauses.</summary>
public sealed class Component_IntervalPlayParticle : Component
{
    private readonly Timer IntervalTime = new(1);
    private List<ParticleSystem> m_particleSystems = [];
    private bool isPausing;

    /// <summary>Seconds from its end to the next time.</summary>
    [Authored]
    public float m_timeToLive { get; set; } = 5;

    protected override void OnStarted() => m_particleSystems = Object.GetAllBelow<ParticleSystem>(includeInactive: true);

    protected override void OnFrame()
    {
        if (!IntervalTime.IsUpdateDone(Session.Clock.FrameTime))
            return;
        if (isPausing)
            foreach (var particles in m_particleSystems)
                particles.OrNone()?.Play();
        isPausing = !isPausing && !m_particleSystems.Exists(static particles => particles.Exists() && particles.IsAlive);
        IntervalTime.Set(isPausing ? m_timeToLive : 1);
    }

    protected override void OnDisabled() => Object.Destroy();
}
