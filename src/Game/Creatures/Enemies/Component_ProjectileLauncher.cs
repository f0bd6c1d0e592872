namespace Zuvivi.Creatures;

/// <summary>Lets a creature or an enemy shoot. It stands where the shots begin.</summary>
public sealed class Component_ProjectileLauncher : Component
{
    private readonly List<DrawnObject> m_targets = [];
    private ProjectileDefinition? m_projectileDef;
    private DrawnObject? m_owner;
    private ProjectileLauncherStateID m_state;
    private Timer m_shotTimer = new();
    private Timer m_multiBulletTimer = new();
    private Timer m_reloadTimer = new();
    private int m_rapidFireBulletsLeft;
    private DrawnObject? m_chamberedShot;
    private bool m_inMiddleOfMultiShot;

    public bool HasTargets => m_targets.Count > 0;

    public ProjectileLauncherStateID State => m_state;

    public void Init(DrawnObject item)
    {
        m_owner = item;
        m_projectileDef = item.Definition?.ProjectileDef_BasicAttack;
        if (m_projectileDef is null)
            return;
        m_shotTimer = new Timer(m_projectileDef.SecondsToFireRange);
        m_multiBulletTimer = new Timer(m_projectileDef.MultishotDelay);
        m_reloadTimer = new Timer(m_projectileDef.SecondsToReload);
        m_rapidFireBulletsLeft = m_projectileDef.BulletsPerShot;
    }

    public void StartShootingAt(DrawnObject target)
    {
        if (!m_targets.Contains(target))
            m_targets.Add(target);
    }

    /// <summary>It may be destroyed already.</summary>
    public void StopShootingAt(DrawnObject? target)
    {
        if (target is not null)
            m_targets.Remove(target);
        RestWithoutTargets();
    }

    public void StopShooting()
    {
        m_targets.Clear();
        RestWithoutTargets();
    }

    protected override void OnFrame()
    {
        if (m_projectileDef is not { } kind || Game.IsSimulationPaused)
            return;
        float seconds = Session.Clock.FrameTime;
        switch (m_state)
        {
            case ProjectileLauncherStateID.Off:
                if (HasTargets)
                    Chamber(kind);
                break;
            case ProjectileLauncherStateID.Reloading:
                m_reloadTimer.Update(seconds);
                if (!m_reloadTimer.Done)
                    break;
                Chamber(kind);
                if (kind.HasMultishot)
                    (m_rapidFireBulletsLeft, m_inMiddleOfMultiShot) = (kind.BulletsPerShot, false);
                break;
            case ProjectileLauncherStateID.RoundChambered:
                m_chamberedShot.OrNone()?.SetLocalRootPosition(Vector2.Zero);
                var timer = m_inMiddleOfMultiShot ? m_multiBulletTimer : m_shotTimer;
                timer.Update(seconds);
                if (timer.Done)
                    FireAndGoOn(kind);
                break;
            default:
                GuiManager.ErrorMessage("Unhandled state in ProjectileLauncher: " + m_state);
                break;
        }
    }

    private void Chamber(ProjectileDefinition kind)
    {
        if (m_chamberedShot.Exists())
        {
            m_state = ProjectileLauncherStateID.RoundChambered;
            return;
        }
        if (DrawnObject.Create(kind.TemplateName) is not { } shot)
        {
            StopShooting();
            return;
        }
        if (shot.Get<Component_Projectile>() is not { } projectile)
        {
            GuiManager.ErrorMessage("A projectile's template has no Component_Projectile: " + kind.TemplateName);
            shot.DestroyDrawnObject(DeathReasonID.Error);
            StopShooting();
            return;
        }
        projectile.Init(kind);
        m_chamberedShot = shot;
        shot.Root.SetParent(Object);
        shot.SetLocalRootPosition(Vector2.Zero);
        m_state = ProjectileLauncherStateID.RoundChambered;
        projectile.Chambered();
    }

    private void FireAndGoOn(ProjectileDefinition kind)
    {
        Fire();
        // The last target may just have gone.
        if (m_state != ProjectileLauncherStateID.RoundChambered)
            return;
        if (kind.HasMultishot && m_rapidFireBulletsLeft > 1)
        {
            m_rapidFireBulletsLeft--;
            m_inMiddleOfMultiShot = true;
            Chamber(kind);
            m_multiBulletTimer.Reset();
        }
        else
        {
            m_state = ProjectileLauncherStateID.Reloading;
            m_reloadTimer.Reset();
            m_shotTimer.Reset();
        }
    }

    private void Fire()
    {
        if (Globals.RandomElement(m_targets) is not { } target)
            return;
        if (!target.Exists())
        {
            m_targets.Remove(target);
            RestWithoutTargets();
            return;
        }
        if (m_chamberedShot.OrNone() is not { } shot)
            return;
        shot.Root.SetParent(null);
        m_chamberedShot = null;
        shot.Get<Component_Projectile>()?.ShootAt(target);
        if (m_owner.Exists())
            ObjectAnim.PlayBeingFiredProjectile(m_owner, target);
    }

    private void RestWithoutTargets()
    {
        if (HasTargets)
            return;
        m_state = ProjectileLauncherStateID.Off;
        m_chamberedShot.OrNone()?.DestroyDrawnObject(DeathReasonID.PurposeFulfilled);
        m_chamberedShot = null;
    }
}
