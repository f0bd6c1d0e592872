namespace Zuvivi.Worlds;

/// <summary>Ends an effect once its particles are gone, or after a time.</summary>
public sealed class Component_ParticleAutoKill : Component
{
    private List<ParticleSystem>? m_particleSystems;
    private bool m_checkedForInUIYet;

    [Authored]
    public bool m_useTimeout { get; set; }

    [Authored]
    public float m_timeToLive { get; set; } = 10;

    /// <summary>The effect belongs to the board alone.</summary>
    [Authored]
    public bool m_RemoveImmediatelyInUI { get; set; }

    protected override void OnStarted() => m_particleSystems = Object.GetAllBelow<ParticleSystem>(includeInactive: true);

    protected override void OnFrame()
    {
        if (m_RemoveImmediatelyInUI && !m_checkedForInUIYet)
        {
            m_checkedForInUIYet = true;
            if (Object.Root.Get<UiRoot>() is not null)
            {
                Object.Destroy();
                return;
            }
        }
        if (m_particleSystems is { } all && !all.Exists(static particles => particles.Exists() && particles.IsAlive))
            Object.Destroy();
        else if (m_useTimeout && (m_timeToLive -= Session.Clock.FrameTime) < 0)
            Object.Destroy();
    }

    protected override void OnDisabled() => Object.Destroy();
}
