using System.Collections;
using System.Diagnostics;

namespace Zuvivi.Stores;

/// <summary>Tidies the board: lifts the movable items and packs them again by size and id. Items without room go into a loot orb.</summary>
public sealed class SortItemManager : SingletonClass<SortItemManager>
{
    private const int OrbsPerColumn = 7;
    private const int MostOrbs = 420;

    /// <summary>The orbs that the last pass made of items without a place.</summary>
    public List<DrawnObject> extraOrbs { get; private set; } = [];

    /// <summary>How long a pass may spend on placing items.</summary>
    public TimeSpan TimeLimit { get; set; } = TimeSpan.FromSeconds(5);

    public static void RemoveCellsInMetaCell(List<Cell> cells, MetaCell block)
    {
        foreach (var cell in block.Cells!)
            cells.Remove(cell!);
    }

    public static void Shuffle<T>(List<T> list)
    {
        for (int i = 0; i < list.Count; i++)
        {
            int j = Globals.RandomInt(0, list.Count - 1);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }

    /// <summary>Lets an item glide to the block that it holds already.</summary>
    public static void MoveToMetaCell(DrawnObject item, MetaCell block) =>
        SceneAttachment.StartRoutine(Glide(item, block, Globals.Random(1f, 2f)));

    public void Sort(bool isDisSort)
    {
        SortItem(isDisSort);
        SortOrb();
    }

    /// <param name="isDisSort">Scatters the items at random instead.</param>
    public void SortItem(bool isDisSort)
    {
        if (Board.Instance is not { } board)
            return;
        var items = Lift(board);
        List<Cell> cells =
        [
            .. board
                .EmptyCells.Where(cell => board.GetEmptyMetaCell(cell.m_xIndex, cell.m_yIndex, 1, 1) is not null)
                .OrderBy(static cell => cell.m_xIndex)
                .ThenBy(static cell => cell.m_yIndex),
        ];
        if (isDisSort)
        {
            Shuffle(cells);
            Shuffle(cells);
            Shuffle(items);
            Shuffle(items);
        }
        extraOrbs = [];
        var watch = Stopwatch.StartNew();
        for (int i = 0; i < items.Count; i++)
        {
            if (watch.Elapsed > TimeLimit)
            {
                Session.Log.Error("-- sort item elapsed exceed 5s.");
                PutBack(board, cells, items[i..]);
                break;
            }
            Place(board, cells, items[i].Item, items.Count - i);
        }
        Session.Log.Info("-- SortItem Over");
    }

    /// <summary>Lines the loot orbs up in columns.</summary>
    public void SortOrb()
    {
        var orbs = extraOrbs
            .Where(static orb => orb.Exists())
            .Union(
                DrawnObject
                    .GetAllDrawnObjects()
                    .Where(static item =>
                        item.Get<LootOrb>() is not null
                        && item is { IsTemporary: false, IsIcon: false, InFog: false }
                        && item.Get<Component_FilledWithDeath>() is null
                    )
            )
            .OrderBy(static orb => !orb.CustomLootBundle.HasTemplateLoot)
            .ThenBy(static orb => orb.CustomLootBundle.Count)
            .ThenBy(
                static orb => orb.CustomLootBundle.Count == 1 ? orb.CustomLootBundle.GetTemplateAtIndex(0) : null,
                StringComparer.Ordinal
            )
            .ToList();
        foreach (var (i, orb) in orbs.Index())
        {
            if (i == MostOrbs)
                return;
            var (column, row) = Math.DivRem(i, OrbsPerColumn);
            orb.SetRootPosition(15 + 0.5f * column, 9 - 0.5f * row + 0.125f * column);
        }
        Session.Log.Info($"-- SortOrb Over,orbs count:{orbs.Count}");
    }

    // Items under fog stay where they are, and so do merging or moving ones.
    private static List<(DrawnObject Item, MetaCell From)> Lift(Board board)
    {
        var items = new List<(DrawnObject Item, MetaCell From)>();
        foreach (var cell in board.LivingCells.ToArray())
        {
            if (
                cell.m_occupant.OrNone() is not { Definition.Draggable: true, m_metaCell: { DeadOrFog: false } block } item
                || !IsAtRest(item)
            )
                continue;
            item.VacateMetaCell();
            items.Add((item, block));
        }
        return
        [
            .. items
                .OrderBy(static each => each.From.Area)
                .ThenBy(static each => each.Item.Definition!.TemplateName, StringComparer.Ordinal),
        ];
    }

    private static bool IsAtRest(DrawnObject item) => item.MatchState is MatchStateID.Idle or MatchStateID.PostSwoopStillSelected;

    private static MetaCell? EmptyBlock(Board board, Cell corner, DrawnObject item) =>
        board.GetEmptyMetaCell(corner.m_xIndex, corner.m_yIndex, item.Definition!.WidthInTiles, item.Definition.HeightInTiles);

    // Ends early when the player or a merge takes the item, which then moves by their rules.
    private static IEnumerator Glide(DrawnObject item, MetaCell block, float seconds)
    {
        var from = item.Position2D;
        for (float passed = 0; passed < seconds; )
        {
            var last = item.Position2D;
            yield return null;
            if (
                !item.Exists()
                || !ReferenceEquals(item.m_metaCell, block)
                || item.Selected && item.Position2D != last
                || !IsAtRest(item)
                    && item.MatchState
                        is not (MatchStateID.ReservedForMatch or MatchStateID.ReservedForMatchRecheck or MatchStateID.ReservedByEnemy)
            )
                yield break;
            passed += Session.Clock.FrameTime;
            item.SetRootPosition(Vector2.Lerp(from, block.Center, Ease.At(EaseKind.QuadInOut, Math.Min(1, passed / seconds))));
            item.UpdateZ(force: true);
        }
    }

    private void Place(Board board, List<Cell> cells, DrawnObject item, int itemsLeft)
    {
        if (!item.Exists())
        {
            Session.Log.Error("-- current item is null when sorting.");
            return;
        }
        if (cells.Select(cell => EmptyBlock(board, cell, item)).FirstOrDefault(static found => found is not null) is { } block)
        {
            Occupy(cells, item, block);
            return;
        }
        Session.Log.Error(
            $"-- item {item.Definition!.TemplateName} not find metaCell when sorting,put the item in orb.current items count:{itemsLeft}."
        );
        // The orb holds the item as it is, with its loot, timers and guid.
        if (LootOrb.CreateFromInstance(item) is not { } orb)
            return;
        extraOrbs.Add(orb);
        item.DestroyDrawnObject(DeathReasonID.PurposeFulfilled);
    }

    private static void Occupy(List<Cell> cells, DrawnObject item, MetaCell block)
    {
        item.OccupyMetaCell(block);
        MoveToMetaCell(item, block);
        RemoveCellsInMetaCell(cells, block);
    }

    // Out of time: an item without a cell would be missing from the next save.
    private void PutBack(Board board, List<Cell> cells, List<(DrawnObject Item, MetaCell From)> waiting)
    {
        var displaced = new List<DrawnObject>();
        foreach (var (item, from) in waiting)
        {
            if (item.Exists() && EmptyBlock(board, from.Anchor!, item) is { } block)
                Occupy(cells, item, block);
            else
                displaced.Add(item);
        }
        foreach (var (i, item) in displaced.Index())
            Place(board, cells, item, displaced.Count - i);
    }
}
