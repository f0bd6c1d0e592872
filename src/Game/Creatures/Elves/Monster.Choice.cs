namespace Zuvivi.Creatures;

// A creature's autonomous choice of its next action.
public partial class Monster
{
    private const float ChanceToRelax = 0.33f;
    private const float ChanceToBuild = 0.3f;
    private const float ChanceToLeaveDeadLand = 0.2f;
    private const int PowerOfTwoElves = 2;

    /// <summary>Fight, sleep, rest, build, harvest: the first that there is reason for, or else a walk.</summary>
    public void ChooseAnAutonomousAction()
    {
        bool isAtHome = Game.InAHomeArea;
        if (ChooseFight() is { } enemy)
        {
            InitiateAttackOn(enemy, AutonomyLevelID.Autonomous);
            return;
        }
        if (!HasWorkCapacityAvailable())
        {
            if (!TrySendToSleep())
                PickFillerAction();
            return;
        }
        if (isAtHome && IsBoardTooFullOfActiveMonsters() && Globals.Chance(ChanceToRelax) && TrySendToRelax())
            return;
        if ((Game.CampAutonomyOn || !isAtHome) && (TryBuild() || TryHarvest()))
            return;
        PickFillerAction();
    }

    public void PickFillerAction()
    {
        if (IsOverDeadTile && !Globals.Chance(ChanceToLeaveDeadLand))
            SetToIdle();
        else
            SetToWander();
    }

    /// <summary>Goes to the home where its turn comes soonest.</summary>
    public bool TrySendToSleep()
    {
        Component_MonsterHome? best = null;
        float soonest = float.MaxValue;
        foreach (var home in Component_MonsterHome.GetHomesToSleepIn())
        {
            float wait = home.GetSleepSecondsLeftForAllOccupants();
            if (best is null || wait < soonest || wait == soonest && Globals.CoinFlip())
                (best, soonest) = (home, wait);
        }
        return best is not null && GoHome(best, MonsterStateID.Sleep);
    }

    /// <summary>Goes to rest in any home.</summary>
    public bool TrySendToRelax() =>
        Component_MonsterHome.GetHomesToSleepIn() is { Count: > 0 } homes && GoHome(Globals.RandomElement(homes)!, MonsterStateID.Relax);

    public bool TryFindHarvestTarget()
    {
        if (m_userCampIntent.ItemsAvailableForIntent(MonsterStateID.Harvest))
        {
            if (m_userCampIntent.Target is { } target && target.Exists() && target.Verify() && TryHarvest(target))
                return true;
            if (TryHarvestOneOf(DrawnObjectLists[m_userCampIntent.TargetDef!]))
                return true;
        }
        return TryHarvestOneOf(Harvestables);
    }

    public Enemy? GetClosestEnemy() => Closest(Enemy.Enemies, CanAutonomouslyAttack);

    public bool CanAutonomouslyAttack(Enemy enemy) => enemy.Exists() && enemy.BeingIsAttackable && InRangeToAttack(enemy);

    private DrawnObject? ChooseFight() =>
        (DrawnObject?)GetClosestEnemy()
        ?? Closest(LivingZuviviBreakables, item => item.Exists() && item.AvailableForGeneralUse() && InRangeToAttack(item));

    private T? Closest<T>(List<T> items, Predicate<T> test)
        where T : DrawnObject
    {
        if (items.Count == 0)
            return null;
        T? closest = null;
        float least = float.MaxValue;
        foreach (var item in items)
        {
            if (!test(item))
                continue;
            float distance = Vector2.DistanceSquared(Position2D, item.Position2D);
            if (distance < least)
                (closest, least) = (item, distance);
        }
        return closest;
    }

    private bool TryBuild() =>
        (MonsterDef?.MonsterType == MonsterTypeID.Builder || Globals.Chance(ChanceToBuild))
        && Buildings.BuildingAvailableForWork()
        && Buildings.TryReserveABuildTarget(this, AutonomyLevelID.Autonomous);

    private bool TryHarvest()
    {
        if (MonsterDef is not { Harvests: true } || HarvesterCapHit)
            return false;
        // The first two elves take turns, so that their work lasts for the first lessons.
        if (Game.InAHomeArea && TotalZuviviPower == PowerOfTwoElves && HarvesterCapForHomeStartHit)
            return false;
        if (!Board.Instance!.BoardTooFullForBeingToHarvest)
            return TryFindHarvestTarget();
        FloatingText.CreateInfoText(LocalizedText.Info_NeedMoreSpace, InfoTextColorID.Red, this);
        return false;
    }

    private bool TryHarvestOneOf(List<DrawnObject>? items)
    {
        if (items is not { Count: > 0 })
            return false;
        bool prefersCurrency = Game.InAnEventArea && GoalManager.IsAllLandHealGoalComplete && Globals.RandomInt(0, 3) > 0;
        DrawnObject? second = null;
        foreach (var item in Globals.RandomizedListCopy(items))
        {
            if (
                !item.Exists()
                || !item.Harvest_IsAvailable(AutonomyLevelID.Autonomous)
                || item.Object.Get<Component_WindCarried>() is { IsDrifting: true }
            )
                continue;
            if (!prefersCurrency || item.Definition is { SpawnCurrency: true })
                return TryHarvest(item);
            second ??= item;
        }
        return second is not null && TryHarvest(second);
    }

    private bool TryHarvest(DrawnObject item)
    {
        if (!item.TryReserveForHarvest(this, AutonomyLevelID.Autonomous))
            return false;
        InitiateHarvestOnReservedObject(item, AutonomyLevelID.Autonomous);
        return true;
    }

    private bool GoHome(Component_MonsterHome home, MonsterStateID state)
    {
        MonsterState = state;
        BeingSubState_UseObjectState = BeingSubState_UseObjectStateID.EnRoute;
        m_actionTarget = home.m_drawnObject;
        AutonomyLevel = AutonomyLevelID.Autonomous;
        return true;
    }
}
