namespace Zuvivi.Tests.Playing;

// Merging on a crowded board: the items are laid round one cell, in whatever shape takes the fewest drags.
internal sealed partial class SensiblePlayer
{
    private const float CostOfPushingAside = 0.6f;
    private const float GainOfWaking = 1.5f;
    private const float GainOfFavouredCell = 3;

    /// <summary>The next drag towards merging so many of the items at once, or towards laying out the first of them. Their like on dead land count too.</summary>
    /// <param name="isFavoured">Cells on which the merge is worth some more drags.</param>
    private bool MergeMany(List<DrawnObject> items, int count, Predicate<Cell> isFavoured)
    {
        var like = DrawnObject.DrawnObjectLists[items[0].Definition!]!
            .Where(static item => item is { Idle: true, InFog: false, m_metaCell: not null })
            .Select(static item => item.m_metaCell!.Anchor!)
            .ToList();
        if (IsLarge(items[0]))
            return false;
        var loose = items.ConvertAll(static item => item.m_metaCell!.Anchor!);
        MergePlan? best = null;
        float least = float.PositiveInfinity;
        foreach (var hub in Board.LivingCells.Where(CanDropOn))
        {
            float gain = isFavoured(hub) ? GainOfFavouredCell : 0;
            if (PlanMerge(hub, [.. like], [.. loose], count, least + gain) is { } plan && plan.Cost - gain < least)
                (best, least) = (plan, plan.Cost - gain);
        }
        if (best?.FirstDrag is not var (from, to))
            return false;
        Drag(from.m_occupant!, to);
        return true;
    }

    private static bool CanDropOn(Cell cell) =>
        cell is { Fogged: false, Dead: false, IsLockedKeyhole: false }
        && (
            !cell.Occupied
            || cell.m_occupant is { Idle: true, m_metaCell: not null } there && !IsLarge(there) && there.IsInADraggableState()
        );

    /// <summary>Lays items so that they touch the hub without merging too early; the last is dropped on the hub itself.</summary>
    /// <param name="limit">A plan that costs more isn't worth thinking through.</param>
    private static MergePlan? PlanMerge(Cell hub, List<Cell> like, List<Cell> loose, int count, float limit)
    {
        (Cell From, Cell To)? first = null;
        bool isEnough = like.Count >= count;
        limit += GainOfWaking * like.Count(static cell => cell.Dead);
        for (float cost = CostOfDrop(hub); ; )
        {
            var joined = Touching(hub, like);
            // Each further item brings at most one more that lies there already.
            if (cost + (Math.Min(count - 1, like.Count) - joined.Count + 1) / 2 > limit)
                return null;
            var spare = loose.Find(cell => !joined.Contains(cell))
                ?? (
                    joined.Count < count
                        ? null
                        : loose.Find(cell => cell != hub && Touching(hub, like.FindAll(other => other != cell)).Count >= count - 1)
                );
            if (spare is null)
                return isEnough || like.Contains(hub) ? null : new(hub, first, cost);
            if (joined.Count >= count - 1)
                return new(hub, first ?? (spare, hub), cost - GainOfWaking * joined.Count(static cell => cell.Dead));
            loose.Remove(spare);
            like.Remove(spare);
            if (
                like.Contains(hub)
                || joined
                    .Append(hub)
                    .SelectMany(Neighbours)
                    .Where(cell =>
                        cell != hub && cell != spare && !like.Contains(cell) && CanDropOn(cell) && Touching(cell, like).Count < 2
                    )
                    .MinBy(CostOfDrop)
                    is not { } place
            )
                return null;
            cost += CostOfDrop(place);
            like.Add(place);
            first ??= (spare, place);
        }

        float CostOfDrop(Cell cell) => cell.Occupied && !like.Contains(cell) ? 1 + CostOfPushingAside : 1;
    }

    private static IEnumerable<Cell> Neighbours(Cell cell) => beside.Select(step => step(cell)).OfType<Cell>();

    /// <summary>Those of the cells that an item dropped on the start would be joined to.</summary>
    private static List<Cell> Touching(Cell start, List<Cell> cells)
    {
        List<Cell> group = [start];
        for (int i = 0; i < group.Count; i++)
            foreach (var step in beside)
                if (step(group[i]) is { } next && cells.Contains(next) && !group.Contains(next))
                    group.Add(next);
        if (!cells.Contains(start))
            group.RemoveAt(0);
        return group;
    }

    /// <summary>The first drag of a merge on the hub (none while more items are awaited), and the cost of all its drags.</summary>
    private sealed record MergePlan(Cell Hub, (Cell From, Cell To)? FirstDrag, float Cost);
}
