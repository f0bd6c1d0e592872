namespace Zuvivi.Creatures;

/// <summary>Essence: it flies to dead land and heals it, or to an enemy and hurts it.</summary>
public sealed class Component_LifeParticle : Component, IPoolCacheObject
{
    internal const int CellsToChooseFrom = 3;

    private DrawnObject? m_drawnObject;
    private Component_BurstToTarget? m_componentBurstToTarget;
    private Cell? m_targetTile;
    private Enemy? m_targetEnemy;
    private bool m_die;

    internal Cell? TargetTile => m_targetTile;

    private bool HasTile => m_targetTile.OrNone() is { DeathComponent: { NeedsMoreHealing: true } };

    private bool HasEnemy
    {
        get
        {
            if (m_targetEnemy.OrNone() is { Killed: false })
                return true;
            m_targetEnemy = null;
            return false;
        }
    }

    public void OnCacheInit() => Rest();

    public void OnCacheReuse() => m_die = false;

    public void OnCacheRecycle() => Rest();

    protected override void OnStarted()
    {
        m_drawnObject = Get<DrawnObject>();
        m_componentBurstToTarget = Get<Component_BurstToTarget>();
        if (m_componentBurstToTarget is null)
            m_drawnObject?.DestroyDrawnObject(DeathReasonID.Error);
        else if (Target is { } target)
            m_componentBurstToTarget.Init(target, Position);
    }

    protected override void OnFrame()
    {
        if (m_die || !m_drawnObject.Exists() || !m_componentBurstToTarget.Exists())
            return;
        if (
            (Game.InAHomeArea || Game.InAnEventArea)
            && MasterObjectMover.Instance.DeathCellUnderCursor is { DeathComponent.NeedsMoreHealing: true } touched
            && touched != m_targetTile
        )
        {
            m_targetTile = touched;
            if (Target is { } wanted)
            {
                m_componentBurstToTarget.SetNewTarget(wanted);
                return;
            }
        }
        if (Target is null)
            ChooseTarget();
        if (!m_die && HasReached())
            Hit();
    }

    // An enemy comes first.
    private SceneObject? Target =>
        HasEnemy ? m_targetEnemy!.Object
        : HasTile ? m_targetTile!.Object
        : null;

    private bool HasReached() =>
        m_componentBurstToTarget!.ReachedTarget()
        || (HasEnemy ? m_drawnObject!.Intersects(m_targetEnemy!) : HasTile && m_targetTile!.ContainsPoint(m_drawnObject!.Position2D));

    private void ChooseTarget()
    {
        if (Globals.CoinFlip())
        {
            m_targetEnemy = Enemy.GetEnemyWithLeastLife();
            if (!HasEnemy)
                m_targetTile = ChooseTile();
        }
        else
        {
            m_targetTile = ChooseTile();
            if (!HasTile)
                m_targetEnemy = Enemy.GetEnemyWithLeastLife();
        }
        if (Target is { } target)
        {
            m_componentBurstToTarget!.SetNewTarget(target);
            return;
        }
        // With nothing to heal it gives points instead.
        int points = (int)m_drawnObject!.Strength;
        Spend();
        FloatingText.CreateObjectMatchedPointsText(points, FloatingTextManager.PointsAmountTemplates.FirstOrDefault(), m_drawnObject);
        Game.CurrentLevel?.UpdatePointsCount(points);
    }

    private Cell? ChooseTile()
    {
        if (
            !Milestone.Shop.IsReached()
            && DrawnObject.CategoryObjects[CategoryID.LifeOrbs]?.Find(static orb => orb.Exists() && orb.Dead && orb.Name == "Life_Orb_1")
                is { } caught
            && caught.m_metaCell?.OppositeAnchor is { DeathComponent: { NeedsMoreHealing: true } } cell
        )
            return cell;
        var place = m_drawnObject!.Position2D;
        if (Board.Instance?.GetDeadCellsClosestTo(place, CellsToChooseFrom, DeadCellSearchID.NeedsHealing) is not { Count: > 0 } cells)
            return null;
        return Globals.RandomElementWeighted(WeightsOf(cells, place));
    }

    /// <summary>Nearer and less dead cells weigh more.</summary>
    internal static Dictionary<Cell, float> WeightsOf(List<Cell> cells, Vector2 from)
    {
        float farthest = cells.Max(cell => Vector2.Distance(from, cell.Center));
        var weights = new Dictionary<Cell, float>(cells.Count);
        foreach (var cell in cells)
        {
            float weight = farthest + 1 - Vector2.Distance(from, cell.Center);
            if (cell.DeathComponent?.DeadLevel?.Level is >= 1 and var level)
                weight /= level * level;
            weights[cell] = weight;
        }
        return weights;
    }

    private void Hit()
    {
        var orb = m_drawnObject!;
        if (Target is null)
            return;
        AudioManager.PlayAt(AudioManager.SFX_Bundle_LifeParticleHit, BundlePlayTypeID.Random, orb.Position3D);
        if (HasEnemy)
        {
            Globals.CreateFromTemplateAt("ParticleRoot_LifeParticleHitEnemy", m_targetEnemy!.DrawnObjectPosition);
            ObjectAnim.PlayObjectHitByProjectile(m_targetEnemy);
            m_targetEnemy.DoDamage(orb.Strength);
        }
        else
        {
            m_targetTile!.DeathComponent!.HitByLifeParticle(orb.Strength, orb.Definition?.ItemLevel ?? 1);
        }
        Spend();
    }

    private void Spend()
    {
        m_die = true;
        if (!m_drawnObject!.TrySetToSetToDying(DeathReasonID.ReachedTarget))
            m_drawnObject.DestroyDrawnObject(DeathReasonID.ReachedTarget);
    }

    private void Rest()
    {
        (m_targetTile, m_targetEnemy, m_die) = (null, null, true);
        m_componentBurstToTarget.OrNone()?.SetNewTarget(null);
    }
}
