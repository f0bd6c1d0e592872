namespace Zuvivi.Worlds;

/// <summary>Stops an effect's emission when its item dies.</summary>
public sealed class Component_ParticleStopDeath : Component
{
    private DrawnObject? owner;
    private bool m_stopped;

    protected override void OnStarted() => owner = Object.Root.GetBelow<DrawnObject>();

    protected override void OnFrame()
    {
        if (m_stopped || owner.OrNone() is { IsDying: false })
            return;
        Get<ParticleSystem>()?.Stop();
        m_stopped = true;
    }
}
