namespace Zuvivi.Tests.Playing;

// Where a level leaves a choice, the sensible styles look ahead, and the careless one takes what comes.
internal sealed partial class SensiblePlayer
{
    private const int FarAway = 99;

    private bool isCareless;
    private bool hasLearned;
    private int taste;

    /// <summary>The weakest den first: what lies behind it helps with the next.</summary>
    private DrawnObject? ChosenDen =>
        Dens is not { Count: > 0 } dens ? null
        : isCareless ? dens[taste % dens.Count]
        : dens.MinBy(static den => den.HP);

    /// <summary>Merges towards a key that threes would never reach: five where there are five, and three once no smaller kind can bring more.</summary>
    private bool MergeCounted(List<MatchObjectDefinition> kinds)
    {
        bool isLast = true;
        foreach (var kind in kinds)
        {
            int count = CountInSight(kind);
            if (
                (count >= 5 && Knows(Ability.MergeFives) || count >= 3 && isLast)
                && Loose(kind) is { Count: > 0 } items
                && MayMerge(items[0])
                && MergeMany(items, count >= 5 && Knows(Ability.MergeFives) ? 5 : 3, static _ => false)
            )
                return true;
            isLast &= count < 3;
        }
        return false;
    }

    /// <summary>The kinds that have to be merged by fives, since a key or a star is out of reach otherwise; the smallest first.</summary>
    private static List<MatchObjectDefinition> CountedKinds(bool wantsStars)
    {
        // A key may lie there already; for a star it must be made.
        var wanted = LockedKeyholes.Select(static keyhole =>
            (Kind: keyhole.KeyObjectDefinition!, Made: CountInSight(keyhole.KeyObjectDefinition!))
        );
        if (wantsStars)
            wanted = wanted.Concat(
                OpenGoals
                    .Where(static goal => goal.GoalType == GameActionTypeID.Create)
                    .Select(static goal => (MatchObjectDefinition.GetDefinition(goal.TemplateName)!, 0))
            );
        foreach (var (kind, made) in wanted.ToArray())
        {
            List<MatchObjectDefinition> chain = [kind];
            while (
                DrawnObject.DrawnObjectLists.Keys.FirstOrDefault(kind =>
                    kind.MatchRecipe?.m_defaultOutput.m_outputTemplateName == chain[0].TemplateName
                )
                    is { } smaller
                && !chain.Contains(smaller)
            )
                chain.Insert(0, smaller);
            chain.Remove(kind);
            if (made == 0 && Chained(static count => count / 3) == 0 && Chained(static count => count / 5 * 2 + count % 5 / 3) > 0)
                return chain;

            int Chained(Func<int, int> merge) => chain.Aggregate(0, (from, next) => merge(from + CountInSight(next)));
        }
        return [];
    }

    private static int CountInSight(MatchObjectDefinition kind) =>
        DrawnObject.DrawnObjectLists[kind]?.Count(static item => item is { InFog: false, m_metaCell: not null }) ?? 0;

    /// <summary>How far it is from sleeping items to a statue that can't be reached otherwise: a third that fits two pairs goes where the way leads on.</summary>
    private int StepsToStatue(Cell place, List<DrawnObject> partners)
    {
        var sleepers = partners.Where(static item => item.Dead).Select(static item => item.m_metaCell!.Anchor!).ToList();
        if (isCareless)
            return (int)(Scatter((uint)taste ^ Scatter((uint)sleepers.Sum(static cell => cell.m_xIndex * 100 + cell.m_yIndex))) % FarAway);
        if (!sleepers.Exists(static cell => cell.DeathComponent is { IsImmune: true }))
            return FarAway;
        List<Cell> here = [place];
        for (int i = 0; i < here.Count; i++)
            here.AddRange(Neighbours(here[i]).Where(cell => !cell.Dead && !here.Contains(cell)).ToArray());
        for (int i = 0, steps = 0, ring = sleepers.Count; i < sleepers.Count; i++)
        {
            if (i == ring)
                (steps, ring) = (steps + 1, sleepers.Count);
            if (sleepers[i] is { Dead: true, m_occupant: { } there } && there.GetTemplateName == Statue)
                return steps;
            sleepers.AddRange(
                Neighbours(sleepers[i]).Where(cell => !cell.Fogged && !here.Contains(cell) && !sleepers.Contains(cell)).ToArray()
            );
        }
        return FarAway - 1;
    }

    private static uint Scatter(uint number) => (number * 2654435761 ^ number * 2654435761 >> 15) * 2246822519 >> 7;

    /// <summary>Coins and bricks that a key is made of: a click collects them all the same. Once they are short, even the careless player lets them lie.</summary>
    private static bool CanPocket(DrawnObject item) =>
        item
            is {
                Idle: true,
                m_metaCell: not null,
                Definition.TapBehavior: not null,
                HasTapsAvailable: true,
                InTappableState: true,
                Dead: false,
                InFog: false
            }
        && IsPartOfKey(item);

    /// <summary>Waking the guardian's last pieces is itself a merge on dead land.</summary>
    private static bool ComesWithGuardian(Goal goal) =>
        goal.GoalType == GameActionTypeID.HealDeadLandWithMatch
        && goal.TimesToComplete - goal.TimesDoneSoFar
            <= Board.DeadCells.Count(static cell => !cell.Fogged && cell.m_occupant.OrNone()?.GetTemplateName == Statue);

    private static bool IsPartOfPile(DrawnObject item) =>
        item.HasCategory(CategoryID.Coins)
        && OpenGoals.Any(static goal =>
            goal.GoalType == GameActionTypeID.Create && goal.TemplateName.StartsWith("Magic_Coin_", StringComparison.Ordinal)
        );
}
