namespace Zuvivi.Tests.Playing;

// Merging: five at once where a cross of cells can be laid, else three.
internal sealed partial class SensiblePlayer
{
    private static readonly Func<Cell, Cell?>[] beside =
    [
        static cell => cell.m_left,
        static cell => cell.m_right,
        static cell => cell.m_up,
        static cell => cell.m_down,
    ];

    private bool MergeThings()
    {
        foreach (
            var (kind, all) in DrawnObject
                .DrawnObjectLists.OrderByDescending(static list => list.Key.IsEgg)
                .ThenByDescending(static list => list.Key.ChainPosition)
                .ToArray()
        )
        {
            if (kind is not { Matchable: true, RequiresCellPlacement: true, WidthInTiles: 1 } || all.Count < 3)
                continue;
            var items = all.FindAll(static item => item.Idle && item.IsInADraggableState() && item.m_metaCell is not null);
            if (items.Count >= 5 && LayCross(items) || items.Count >= 3 && BringTogether(items))
                return true;
        }
        return false;
    }

    /// <summary>The next move towards four equal things around a free cell, into which the fifth is dropped.</summary>
    private bool LayCross(List<DrawnObject> items)
    {
        if (IsLarge(items[0]))
            return false;
        var cells = items.ConvertAll(static item => item.m_metaCell!.Anchor!);
        Cell? best = null;
        int most = -1;
        foreach (var middle in Board.EmptyLivingCells)
        {
            int laid = 0;
            int outside = 0;
            bool fits = !middle.IsLockedKeyhole;
            foreach (var step in beside)
            {
                var arm = step(middle);
                if (arm is not { Fogged: false, Dead: false, IsLockedKeyhole: false })
                {
                    fits = false;
                    break;
                }
                if (cells.Contains(arm))
                    laid++;
                else if (arm.Occupied)
                    fits = false;
                foreach (var further in beside)
                    if (further(arm) is { } next && next != middle && cells.Contains(next))
                        outside++;
            }
            if (fits && outside == 0 && laid > most)
                (best, most) = (middle, laid);
        }
        if (best is null)
            return false;
        var arms = beside.Select(step => step(best)!).ToArray();
        var spare = items.Find(item => !arms.Contains(item.m_metaCell!.Anchor));
        if (spare is null)
            return false;
        Drag(spare, most == 4 ? best : arms.First(arm => !cells.Contains(arm)));
        return true;
    }

    private bool BringTogether(List<DrawnObject> items)
    {
        if (IsLarge(items[0]))
            return MergeLarge(items);
        var group = items.Select(item => GroupOf(item, items)).MaxBy(static group => group.Count)!;
        if (group.Count > 1)
        {
            var joining = items.Find(item => !group.Contains(item)) ?? group[0];
            Drag(joining, (joining == group[0] ? group[1] : group[0]).m_metaCell!.Anchor!);
            return true;
        }
        foreach (var item in items)
        foreach (var step in beside)
            if (
                step(item.m_metaCell!.Anchor!) is { Fogged: false, Dead: false, IsLockedKeyhole: false } cell
                && (
                    !cell.Occupied
                    || cell.m_occupant is { Definition: { WidthInTiles: 1, HeightInTiles: 1 } } there && there.IsInADraggableState()
                )
            )
            {
                Drag(items.Find(other => other != item)!, cell);
                return true;
            }
        return false;
    }

    private static List<DrawnObject> GroupOf(DrawnObject start, List<DrawnObject> items)
    {
        List<DrawnObject> group = [start];
        for (int i = 0; i < group.Count; i++)
            foreach (var step in beside)
                if (step(group[i].m_metaCell!.Anchor!)?.m_occupant.OrNone() is { } next && items.Contains(next) && !group.Contains(next))
                    group.Add(next);
        return group;
    }

    /// <summary>A soul egg takes the place of the third egg.</summary>
    private bool HatchWithWildcard()
    {
        if (
            !Knows(Ability.UseSoulEggs)
            || DrawnObject
                .GetAllDrawnObjects()
                .Find(static item => item is { Definition.IsSoulEgg: true, Idle: true, Dead: false } && item.IsInADraggableState())
                is not { } wildcard
        )
            return false;
        foreach (var (kind, all) in DrawnObject.DrawnObjectLists)
        {
            if (
                !kind.IsEgg
                || all.FindAll(static item => item.Idle && item.IsInADraggableState() && item.m_metaCell is not null)
                    is not { Count: 2 } eggs
            )
                continue;
            if (GroupOf(eggs[0], eggs).Count < 2)
                return BringTogether(eggs);
            Drag(wildcard, eggs[0].m_metaCell!.Anchor!);
            return true;
        }
        return false;
    }

    private bool MergeElves()
    {
        foreach (var (kind, all) in DrawnObject.DrawnObjectLists)
        {
            if (
                !Knows(Ability.MergeElves)
                || kind is not { IsAMonsterDef: true, Matchable: true }
                || all.Count < 3
                || Board.GetRandomLivingCell(true) is not { } place
            )
                continue;
            var elves = all.OfType<Monster>()
                .Where(static elf =>
                    elf is { Idle: true, MonsterState: MonsterStateID.Idle or MonsterStateID.Wander } && elf.IsInADraggableState()
                )
                .Take(3)
                .ToArray();
            if (elves.Length < 3)
                continue;
            foreach (var elf in elves)
                Carry(elf, place.Center);
            Wait(2);
            return true;
        }
        return false;
    }

    private void Drag(DrawnObject item, Cell to) => Drag(item, new MetaCell(to));

    private void Drag(DrawnObject item, MetaCell to)
    {
        if (month is not null && DragByHand(item, to.Center))
        {
            Wait(0.5f);
            if (item.Exists() && item is { Idle: true, m_metaCell: { } place } && place.Center != to.Center)
                Life.Miss($"{item.GetTemplateName} in {Game.CurrentLevelID} dropped beside its goal");
            return;
        }
        // Time can run out while the hand moves.
        if (!item.Exists())
            return;
        if (Game.InAwayLevel)
            Note($"drags {item.GetTemplateName} from {Name(item.m_metaCell)} to {Name(to)}");
        item.Select();
        item.StartingDrag();
        item.UpdateDragOrClickTargetCell(to);
        Wait(0.5f);
        item.PlayerDroppedFromDrag();
        item.LetGo();
        Wait(0.5f);
    }

    private static string Name(MetaCell? place) =>
        place is null ? "the air" : $"({place.m_xCellIndexLowerLeft},{place.m_yCellIndexLowerLeft})";

    private void Carry(Monster elf, Vector2 to)
    {
        // Dropped near its like, it might merge by accident.
        if (!Knows(Ability.MergeElves) && DrawnObject.DrawnObjectLists[elf.Definition!]!.Count >= 3)
            return;
        if (month is not null && DragByHand(elf, to))
        {
            Wait(0.2f);
            return;
        }
        elf.Select();
        elf.StartingDrag();
        Wait(0.3f);
        // What lies under the mouse wins over what lies under the elf, so a player who uses the mouse takes it along.
        if (month is not null)
            Hand.MoveTo(new Vector3(to, 0), 1);
        elf.SetRootPosition(to);
        elf.OnDrag(1, 0);
        Wait(0.1f);
        elf.PlayerDroppedFromDrag();
        elf.LetGo();
        Wait(0.2f);
    }
}
