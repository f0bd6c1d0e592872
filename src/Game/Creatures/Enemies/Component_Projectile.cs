namespace Zuvivi.Creatures;

/// <summary>A shot: it flies at its target and hurts it.</summary>
public sealed class Component_Projectile : Component
{
    private const float StartVelocity = 0.2f;
    private const float Acceleration = 100;
    private const float LongestFlight = 60;

    private readonly Timer m_maxLifetime = new(LongestFlight);
    private DrawnObject? m_owner;
    private ProjectileDefinition? m_projectileDef;
    private DrawnObject? m_target;
    private bool m_targetSet;
    private Component_BurstToTarget? m_burstComponent;
    private int loop = -1;

    public void Init(ProjectileDefinition definition)
    {
        m_projectileDef = definition;
        m_owner = Get<DrawnObject>();
    }

    /// <summary>It lies ready.</summary>
    public void Chambered()
    {
        if (m_projectileDef is not { } kind)
            return;
        Play(kind.SFX_Bundle_Chamber, kind.SFX_Chamber, Object);
        loop =
            kind.SFX_Bundle_InChamberLoop is { } bundle ? AudioManager.LoopAt(bundle, Object)
            : kind.SFX_InChamberLoop is { } clip ? AudioManager.LoopAt(clip, Object)
            : -1;
    }

    public void ShootAt(DrawnObject target)
    {
        if (!target.Exists() || m_owner.OrNone() is not { } owner || m_projectileDef is not { } kind)
        {
            Object.Destroy();
            return;
        }
        m_target = target;
        m_burstComponent = Object.Add<Component_BurstToTarget>();
        m_burstComponent.Init(target.Object, owner.Position3D, -StartVelocity, StartVelocity, Acceleration, kind.MoveSpeed);
        m_targetSet = true;
        owner.ForceUpdateZ = true;
        Play(kind.SFX_Bundle_Shoot, kind.SFX_Shoot, target.Object);
    }

    protected override void OnFrame()
    {
        if (!m_targetSet || Game.IsSimulationPaused || m_owner.OrNone() is not { } owner)
            return;
        m_maxLifetime.Update(Session.Clock.FrameTime);
        if (!m_target.Exists() || m_maxLifetime.Done)
            owner.DestroyDrawnObject(DeathReasonID.ReachedTarget);
        else if (m_burstComponent.Exists() && m_burstComponent.ReachedTarget())
            Hit(m_target, owner);
    }

    protected override void OnDestroyed()
    {
        if (loop >= 0)
            AudioManager.StopLoop(loop);
    }

    private void Hit(DrawnObject target, DrawnObject owner)
    {
        m_targetSet = false;
        if (m_projectileDef!.HitParticleEffectTemplateName is { Length: > 0 } effect)
            Globals.CreateFromTemplateAt(effect, target.DrawnObjectPosition);
        ObjectAnim.PlayObjectHitByProjectile(target);
        target.DoDamage(m_projectileDef.DamagePerHit);
        Play(m_projectileDef.SFX_Bundle_HitTarget, m_projectileDef.SFX_HitTarget, target.Object);
        owner.DestroyDrawnObject(DeathReasonID.ReachedTarget);
    }

    private static void Play(List<Sound>? bundle, Sound? clip, SceneObject at)
    {
        if (bundle is not null)
            AudioManager.PlayAt(bundle, BundlePlayTypeID.Random, at);
        else if (clip is not null)
            AudioManager.PlayAt(clip, at);
    }
}
