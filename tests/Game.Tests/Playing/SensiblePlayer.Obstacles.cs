namespace Zuvivi.Tests.Playing;

// What stands in the way in later levels: key fog, fog that asks for power, grumblers and their dens.
internal sealed partial class SensiblePlayer
{
    private static IEnumerable<Cell> LockedKeyholes =>
        Board.AllCells.Where(static cell => cell is { IsLockedKeyhole: true, Fogged: false });

    private static List<DrawnObject> Dens =>
        DrawnObject.CategoryObjects[CategoryID.GrimlingSpawner]?.FindAll(static den => den is { Idle: true, Dead: false, InFog: false })
        ?? [];

    /// <summary>Whether merging the statues would heal the last of the land.</summary>
    private static bool OnlyStatuesAreDead =>
        Fog.Count == 0 && Board.DeadCells.All(static cell => cell.m_occupant.OrNone()?.GetTemplateName == Statue);

    private static bool IsStump(DrawnObject item) => item.GetTemplateName == "Withered_Stump_1";

    private static bool IsUnattendedStump(DrawnObject item) =>
        IsStump(item) && !Monster.ActiveMonsters.Exists(elf => elf.ActionTarget == item);

    /// <summary>A goal that is not worth waiting for, since nothing is left on the island that could bring it nearer.</summary>
    private static bool IsOutOfReach(Goal goal) =>
        goal.GoalType switch
        {
            GameActionTypeID.KillGrimlings => Dens.Count == 0 && Enemy.Enemies.Count == 0,
            GameActionTypeID.Have when goal.TargetCategory == CategoryID.Zuvivis => !Board.HasDeadCells
                && Fog.Count == 0
                && !Kinds().Any(static items => items[0].Definition!.IsEgg && items.Count >= 3),
            GameActionTypeID.Create or GameActionTypeID.Match or GameActionTypeID.Match5Plus => OnlyStatuesAreDead
                && Game.CurrentLevel!.Data!.WindLootData is null
                && !goal.TemplateName.StartsWith("Fruit_", StringComparison.Ordinal)
                && !Kinds().Any(static items => items.Count >= 3 && items[0].GetTemplateName != Statue),
            // Grumblers would grey some land again while the statues wake.
            GameActionTypeID.HealAllLand => OnlyStatuesAreDead && Dens.Count == 0 && Enemy.Enemies.Count == 0,
            GameActionTypeID.HealDeadLandWithMatch => !Board.HasDeadCells,
            _ => false,
        };

    /// <summary>Coins or bricks, while a keyhole asks for one of their chain.</summary>
    private static bool IsPartOfKey(DrawnObject item) =>
        item.HasCategory(CategoryID.Coins) && NeedsKey("Magic_Coin_")
        || item.HasCategory(CategoryID.StoneBricks) && NeedsKey("Stone_Brick_");

    /// <summary>The kinds of item that lie on land which ignores essence, and so wait for a merge.</summary>
    private static IEnumerable<string> Sleepers =>
        Board
            .DeadCells.Where(static cell => cell is { Fogged: false, Occupied: true, DeathComponent.IsImmune: true })
            .Select(static cell => cell.m_occupant!.GetTemplateName);

    /// <summary>A lantern on the land that a keyhole or a sleeping pair still needs.</summary>
    private static bool IsLanternToKeep(DrawnObject item) =>
        Game.InAwayLevel
        && item.m_metaCell is not null
        && (
            CloudDungeon.IsKeyOrKeyPart(item.Definition!)
            || Board.DeadCells.Exists(cell => SleepsOn(cell, item) && beside.Any(step => SleepsOn(step(cell), item)))
        );

    private static bool SleepsOn(Cell? cell, DrawnObject like) =>
        cell is { DeathComponent.IsImmune: true } && cell.m_occupant.OrNone()?.Definition == like.Definition;

    private static bool YieldsPartOfKey(DrawnObject item) =>
        item.HasCategory(CategoryID.PrismFlowers) && NeedsKey("Magic_Coin_")
        || item.HasCategory(CategoryID.LivingStones) && NeedsKey("Stone_Brick_");

    private static bool NeedsKey(string chain) =>
        LockedKeyholes.Any(cell => cell.KeyObjectDefinition!.TemplateName.StartsWith(chain, StringComparison.Ordinal));

    private bool UseKey()
    {
        foreach (var keyhole in LockedKeyholes)
        {
            if (!Knows(Ability.UseKeys) || keyhole.Dead || Loose(keyhole.KeyObjectDefinition!) is not [var key, ..])
                continue;
            Note($"uses the key {key.GetTemplateName}");
            Drag(key, keyhole);
            return true;
        }
        return false;
    }

    /// <summary>Puts down what the wind carries past, if a keyhole or a sleeping pair still needs it.</summary>
    private bool CatchFromWind()
    {
        if (
            Room < 3
            || DrawnObject
                .GetAllDrawnObjects()
                .Find(static item =>
                    item.Object.Get<Component_WindCarried>() is { IsDrifting: true }
                    && (LockedKeyholes.Any() && CloudDungeon.IsKeyOrKeyPart(item.Definition!) || LeadsToSleepers(item.Definition!))
                    && IsOnScreen(item)
                )
                is not { } carried
            || Board.GetRandomLivingCell(true) is not { } place
        )
            return false;
        Drag(carried, place);
        return true;
    }

    /// <summary>Sends an elf for what a key or a goal is made of: fruit, glow seeds, or the land under stumps.</summary>
    private bool GatherForKey()
    {
        string[] wanted =
        [
            .. LockedKeyholes.Select(static cell => cell.KeyObjectDefinition!.TemplateName),
            .. OpenGoals.Where(static goal => goal.GoalType == GameActionTypeID.Create).Select(static goal => goal.TemplateName),
        ];
        bool wantsFruit = wanted.Any(static name => name.StartsWith("Fruit_", StringComparison.Ordinal));
        bool wantsSeeds =
            wanted.Any(static name => name.StartsWith("Life_Orb", StringComparison.Ordinal)) || Sleepers.Contains("MagicOrb_1");
        return Redirect(item =>
            IsUnattendedStump(item) && (LockedKeyholes.Any() || IsMissingTwig)
            || YieldsPartOfKey(item)
                && item.Harvest_IsAvailable(AutonomyLevelID.UserDirected)
                && !Monster.ActiveMonsters.Exists(elf => elf.ActionTarget == item)
            || (wantsFruit && item.HasCategory(CategoryID.FruitTrees) || wantsSeeds && item.HasCategory(CategoryID.Bushes))
                && item.Harvest_IsAvailable(AutonomyLevelID.Autonomous)
        );
    }

    private bool ChaseGrumbler()
    {
        if (
            !Knows(Ability.ChaseGrumblers)
            || Enemy.Enemies.Find(static enemy =>
                enemy is { BeingIsAttackable: true, Killed: false }
                && Monster.ActiveMonsters.Count(elf => elf.ActionTarget == enemy) < enemy.EnemyDef.ItemLevel
            )
                is not { } grumbler
            || !Monster.ActiveMonsters.Exists(static elf => elf is { Idle: true, MonsterState: not MonsterStateID.Attack })
        )
            return false;
        Tap(grumbler);
        return true;
    }

    // Whoever wants the star for grumblers lets enough of them come out before the last den breaks.
    private bool AttackDen(bool wantsStars) =>
        Knows(Ability.AttackDens)
        && !(
            wantsStars
            && Dens.Count == 1
            && OpenGoals.Any(static goal =>
                goal.GoalType == GameActionTypeID.KillGrimlings && goal.TimesDoneSoFar + Enemy.Enemies.Count < goal.TimesToComplete
            )
        )
        && ChosenDen is { } den
        && Redirect(item => item == den);

    // What stood behind a tall thing, which took the elf. That is moved away, if it can be.
    private readonly HashSet<DrawnObject> hidden = [];

    /// <summary>Carries an elf to some work, away from what it chose by itself.</summary>
    private bool Redirect(Predicate<DrawnObject> isWork, bool fromAnyHarvest = false)
    {
        if (
            Monster.ActiveMonsters.Find(elf =>
                elf.Idle
                && elf.IsInADraggableState()
                && (
                    elf.MonsterState is MonsterStateID.Idle or MonsterStateID.Wander
                    || elf.MonsterState == MonsterStateID.Harvest
                        && (fromAnyHarvest || elf.ActionTarget?.HasCategory(CategoryID.LifeFlowers) == true)
                )
            )
                is not { } free
            || DrawnObject
                .GetAllDrawnObjects()
                .Find(item =>
                    item is { Dead: false, Idle: true, InFog: false, Definition: not null } && !hidden.Contains(item) && isWork(item)
                )
                is not { } work
        )
        {
            hidden.RemoveWhere(item => !item.Exists() || isWork(item));
            return false;
        }
        Carry(free, work.Position2D);
        if (free.ActionTarget == work)
            return true;
        hidden.Add(work);
        if (
            work.m_metaCell?.Anchor?.m_down is { Dead: false, m_occupant: { Idle: true } inFront }
            && inFront.IsInADraggableState()
            && !IsLarge(inFront)
            && Board.GetRandomLivingCell(true) is { } place
        )
            Drag(inFront, place);
        return true;
    }

    private static bool NeedsStrongerElves(bool wantsStars) =>
        Fog.Values.Any(static area => area.m_fogGoal is { isFull: false })
            && !OpenGoals.Any(goal => wantsStars && goal is { GoalType: GameActionTypeID.Have, TargetCategory: CategoryID.Zuvivis })
        || wantsStars
            && OpenGoals.Any(static goal =>
                goal is { GoalType: GameActionTypeID.Have, TargetCategory: CategoryID.Lvl2Zuvivis or CategoryID.Lvl3Zuvivis }
            );

    // In a level elves are seldom idle, so they are taken from their work. Those at work go last, since they fly straight back to it.
    private bool MergeBusyElves()
    {
        if (
            !Knows(Ability.MergeElves)
            || Monster
                .ActiveMonsters.Where(static elf => elf is { Idle: true, Definition.Matchable: true } && elf.IsInADraggableState())
                .GroupBy(static elf => elf.Definition)
                .FirstOrDefault(static kind => kind.Count() >= 3)
                ?.OrderBy(static elf => elf.ActionTarget.Exists())
                .Take(3)
                .ToArray()
                is not { } elves
            || Board.GetRandomLivingCell(true) is not { } place
        )
            return false;
        foreach (var elf in elves.Where(static elf => elf.Exists() && elf.Idle))
            Carry(elf, place.Center);
        return true;
    }
}
