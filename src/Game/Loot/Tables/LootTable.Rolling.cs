namespace Zuvivi.Loot;

// Rolls give the ids of items; drops make the item.
public sealed partial class LootTable
{
    /// <summary>The ordinary roll: the first entry that hits, or else the default.</summary>
    public string? DropTemplate()
    {
        TryCacheLevelLoot();
        var drop = (IsVaultTag ? null : FirstHit()) ?? m_defaultDrop;
        return drop?.GetTemplateName();
    }

    /// <summary>The extra of a vault: the first entry that hits, or nothing.</summary>
    public string? DropVaultTemplate() => IsVaultTag ? FirstHit()?.GetTemplateName() : null;

    public string? DropEventPlusTemplate() => m_lootPLus ? m_lootPLusTable?.GetRandomElementWeighted() : null;

    public int GetEventPlusCreationRandomCount() => m_lootPLus ? m_plusCreationCount?.Random() ?? 0 : 0;

    public List<string> GetPotentialPlusLoots() => m_lootPLus && m_lootPLusTable is { } list ? list.GetTotalItem() : [];

    public string? GetDefaultLootTemplate() => m_defaultDrop?.GetDefaultTemplate();

    /// <summary>All that a list of chances shows: the entries, then the default.</summary>
    public List<LootItemChancePair> GetAllLootPairs() => m_defaultDrop is { } drop ? [.. m_lootTable ?? [], drop] : [.. m_lootTable ?? []];

    public List<string> GetAllLoots()
    {
        var found = new List<string>();
        if (GetDefaultLootTemplate() is { } item)
            found.Add(item);
        foreach (var entry in m_lootTable ?? [])
            if (entry.GetTemplateName() is { } name)
                found.Add(name);
        return found;
    }

    /// <summary>Makes what is rolled, or the item asked for, whether there is room or not.</summary>
    public DrawnObject? Drop(string? templateName = null) =>
        DrawnObject.Create(string.IsNullOrEmpty(templateName) ? DropTemplate() ?? "" : templateName);

    /// <summary>Makes what is rolled if the board has room for it.</summary>
    public DrawnObject? TryDrop_CheckFreeCells()
    {
        string item = DropTemplate() ?? "";
        return Board.Instance!.BoardTooFullFor(item) ? null : DrawnObject.Create(item);
    }

    /// <summary>Makes what is rolled close to an item; null when there is no room.</summary>
    /// <param name="cellRadius">How far away at most; negative for anywhere.</param>
    public DrawnObject? TryDropWithinRadius(DrawnObject originator, int cellRadius, bool useSwoop)
    {
        string item = DropTemplate() ?? "";
        var definition = MatchObjectDefinition.GetDefinition(item);
        if (definition is null)
        {
            Session.Log.Error($"Could not find item:{item} definition.");
            QVAnalyticsHelper.TrackSimpleEvent(
                "GameError",
                "func:LootTable.TryDropWithinRadius(DrawnObject,int,bool)",
                $"Could not find item {item} definition"
            );
        }
        var board = Board.Instance!;
        if (definition is { RequiresCellPlacement: true })
        {
            if (board.BoardTooFullFor(definition))
                return null;
            var block = board.GetEmptyMetaCellNear(
                originator.Definition?.WidthInTiles ?? 1,
                originator.Definition?.HeightInTiles ?? 1,
                allowOverlapOfCenter: cellRadius < 1,
                cellRadius,
                definition.WidthInTiles,
                definition.HeightInTiles,
                CellProximitySearchTypeID.PreferCloser,
                originator.Position2D,
                CellAdjacencySearchTypeID.AllowAll,
                allowDeadCells: false,
                allowStickyCells: true
            );
            return block is null ? null
                : useSwoop ? definition.CreateInMetaCell_SwoopFrom(block, isLevelLoad: false, originator.X, originator.Y)
                : definition.CreateInMetaCell(block);
        }
        if (Drop(item) is not { } created)
            return null;
        if (useSwoop)
        {
            created.SetRootPosition(originator.X, originator.Y);
            Globals.SwoopDropToFreeMetaCell(created);
        }
        else
        {
            created.SetRootPosition(
                SpawnBehaviorDefinition.justSpawnNearlyCellKeys.Contains(item)
                    ? board.GetWorldPointNear(originator.Position2D, cellRadius)
                    : board.GetEmptyWorldPointNear(originator.Position2D, -1, CellProximitySearchTypeID.PreferCloser, allowDeadCells: false)
            );
        }
        return created;
    }

    private LootItemChancePair? FirstHit()
    {
        foreach (var entry in m_lootTable ?? [])
            if (entry.TryDrop())
                return entry;
        return null;
    }
}
