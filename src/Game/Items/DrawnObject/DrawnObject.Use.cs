namespace Zuvivi.Items;

// Creatures reserve an item before they walk to it. It stays idle and available to others until it is used.
public partial class DrawnObject
{
    private readonly List<DrawnObject> m_users = [];
    private readonly List<Monster> m_harvesters = [];

    public bool HasUsers => m_users.Count > 0;

    public bool HasHarvester => m_harvesters.Count > 0;

    public bool AvailableForGeneralUse()
    {
        if (!Object.Exists())
            GuiManager.ErrorMessage($"An item whose scene object is gone was asked for: {this}");
        return _matchState == MatchStateID.Idle && !Dead && !InFog;
    }

    public bool EnemeyCanTargetForUse() => AvailableForGeneralUse();

    public bool Harvest_IsAvailable(AutonomyLevelID autonomyLevel) => CanBeHarvested(autonomyLevel) && HarvestSlotsAvailable(autonomyLevel);

    /// <summary>Whether it could be harvested if only fewer were at it.</summary>
    public bool HarvestAvailableButFull(AutonomyLevelID autonomyLevel) =>
        CanBeHarvested(autonomyLevel) && m_harvesters.Count >= Definition!.MaxConcurrentHarvesters;

    /// <summary>A creature sent by the player displaces one that came by itself.</summary>
    public bool HarvestSlotsAvailable(AutonomyLevelID autonomyLevel) =>
        Definition is { } definition
        && (
            m_harvesters.Count < definition.MaxConcurrentHarvesters
            || autonomyLevel == AutonomyLevelID.UserDirected
                && m_harvesters.Exists(static monster => monster.AutonomyLevel == AutonomyLevelID.Autonomous)
        );

    public bool Build_IsAvailable() => Constructible.Exists() && AvailableForGeneralUse();

    public bool LeafBuildNeedActivate() => leafConstructible.OrNone() is { needActivate: true } && AvailableForGeneralUse();

    public bool WorkOnIsAvailable() => WorkableComponent.Exists() && AvailableForGeneralUse();

    public bool HasActionsAvailable(AutonomyLevelID autonomyLevel) =>
        Definition is { ZuviviBreakable: true } && AvailableForGeneralUse()
        || Harvest_IsAvailable(autonomyLevel)
        || Build_IsAvailable()
        || LeafBuildNeedActivate();

    public bool TryReserveForGeneralUse(DrawnObject reserver)
    {
        if (!AvailableForGeneralUse())
            return false;
        m_users.Add(reserver);
        return true;
    }

    public bool TryReserveForBuild(DrawnObject reserver)
    {
        if (!Build_IsAvailable())
            return false;
        return TryReserveForGeneralUse(reserver) || Failed("build", reserver);
    }

    /// <summary>A creature dropped on a leaf building that waits.</summary>
    public bool TryReserveForLeafBuild(DrawnObject reserver)
    {
        if (!LeafBuildNeedActivate() || m_users.Count > 0 && m_users.Count >= Definition!.MaxConcurrentHarvesters)
            return false;
        return TryReserveForGeneralUse(reserver) || Failed("build", reserver);
    }

    public void ReleaseFromUse(DrawnObject user) => m_users.Remove(user);

    public bool TryReserveForHarvest(Monster monster, AutonomyLevelID autonomyLevel)
    {
        if (!Harvest_IsAvailable(autonomyLevel))
            return false;
        AddReserverToHarvestList(monster, autonomyLevel);
        if (!m_harvesters.Contains(monster))
            return false;
        if (TryReserveForGeneralUse(monster))
            return true;
        m_harvesters.Remove(monster);
        return Failed("harvest", monster);
    }

    public void AddReserverToHarvestList(Monster monster, AutonomyLevelID autonomyLevel)
    {
        if (m_harvesters.Count >= (Definition?.MaxConcurrentHarvesters ?? 1))
        {
            if (autonomyLevel == AutonomyLevelID.Autonomous)
            {
                GuiManager.ErrorMessage(
                    "Trying to add harvester to reservation list m_harvesters, but it's full and this monster is autonomous"
                        + $" so can't kick any others out : {monster} for object {this}"
                );
                return;
            }
            if (
                !m_harvesters
                    .ToArray()
                    .Any(static other =>
                        other.AutonomyLevel == AutonomyLevelID.Autonomous && other.SetToIdleIfInterruptible(allowForceDropOfItem: true)
                    )
            )
                return;
        }
        m_harvesters.Add(monster);
    }

    public void ReleaseFromHarvestReservation(Monster monster)
    {
        m_harvesters.Remove(monster);
        m_users.Remove(monster);
    }

    public bool TryClaimForEnemyAction()
    {
        if (!AvailableForGeneralUse())
            return false;
        SetMatchState(MatchStateID.ReservedByEnemy);
        return true;
    }

    public void UnclaimByEnemy() => SetMatchState(MatchStateID.Idle);

    public bool InRangeToAttack(DrawnObject target)
    {
        var way = Vector2.Abs(target.Position2D - Position2D);
        float range = Definition?.AttackInitiationRange ?? 0;
        return way.X < range && way.Y < range;
    }

    private bool CanBeHarvested(AutonomyLevelID autonomyLevel)
    {
        if (Definition is not { HarvestLoot: not null } definition || !AvailableForGeneralUse())
            return false;
        if (
            autonomyLevel != AutonomyLevelID.UserDirected
            && (
                definition.HarvestRequiresDeadLand && Board.Instance is not { HasDeadCells: true }
                || definition.PreventHomeAutonomyHarvest && (Game.InAHomeArea || Game.InAnEventArea)
            )
        )
            return false;
        if (Harvests.IsResting)
            return false;
        return !definition.HarvestIsExhaustible
            || !(m_harvesters.Count == 0 && Harvests.Left <= 0)
                && !(autonomyLevel == AutonomyLevelID.Autonomous && m_harvesters.Count >= Harvests.Left);
    }

    private bool Failed(string what, DrawnObject reserver)
    {
        GuiManager.ErrorMessage(
            $"Error: Failed to reserve an object for general use after reserving it for {what} succeeded. Object: {this}. Reserver: {reserver}"
        );
        return false;
    }
}
