namespace Zuvivi.Worlds;

/// <summary>Fog areas that open with a key: the player brings the item to its keyhole, or pays.</summary>
public static class CloudDungeon
{
    public static bool IsCloudDungeonFogId(FogGroupID fogId) => fogId is >= FogGroupID.Key_A and <= FogGroupID.Key_O;

    public static bool IsPinkCloudDungeonFogId(FogGroupID fogId) => fogId is >= FogGroupID.Key_A1 and <= FogGroupID.Key_O1;

    public static bool IsEventShipCloudDungeonFogID(FogGroupID fogId) => fogId is >= FogGroupID.Event_A and <= FogGroupID.Event_J;

    public static bool IsDungeonFogId(FogGroupID fogId) => IsCloudDungeonFogId(fogId) || IsPinkCloudDungeonFogId(fogId);

    public static bool FitsKeyhole(DrawnObject possibleKey, Cell keyholeCell) =>
        keyholeCell.KeyObjectDefinition is { } key && possibleKey.Definition?.TemplateName == key.TemplateName;

    /// <summary>Whether a keyhole that is still locked asks for this kind of item, or for one that it merges into.</summary>
    public static bool IsKeyOrKeyPart(MatchObjectDefinition kind)
    {
        var chain = ChainFrom(kind);
        return Board.Instance?.AllCells.Exists(cell =>
                cell is { IsLockedKeyhole: true, KeyObjectDefinition: { } key } && chain.Contains(key)
            ) == true;
    }

    /// <summary>Whether such an item, or one that it merges into, lies on land that only a merge wakes. There may be no other to complete that merge.</summary>
    public static bool CanWakeImmuneLand(MatchObjectDefinition kind)
    {
        var chain = ChainFrom(kind);
        return Board.Instance?.AllCells.Exists(cell =>
                cell is { DeathComponent.IsImmune: true } && cell.m_occupant.OrNone()?.Definition is { } sleeper && chain.Contains(sleeper)
            ) == true;
    }

    public static Cell? FindKeyholeCellForFogId(FogGroupID fogId) =>
        Board.Instance?.AllCells.Find(cell => cell.IsKeyhole && cell.KeyedFogGroupId == fogId);

    /// <summary>Makes a cell the keyhole of an area. The key itself isn't there, only its silhouette.</summary>
    public static void MakeCellKeyhole(MetaCell metaCell, FogGroupID fogId, MatchObjectDefinition keyDefinition)
    {
        if (metaCell.Anchor is not { } cell)
            return;
        (cell.KeyedFogGroupId, cell.IsKeyhole, cell.KeyObjectDefinition) = (fogId, true, keyDefinition);
        cell.KeyObjectSilhoutte = CreateSilhoutte(keyDefinition.TemplateName, metaCell);
        if (cell.Dead)
            cell.KeyObjectSilhoutte?.MakeDead();
        Board.Instance!.m_fogMap!.FogAreas[fogId].OrNone()?.Object.Get<KeyFogSign>()?.Show(keyDefinition);
    }

    public static Component_KeyObject? CreateSilhoutte(string keyTemplateName, MetaCell atCell)
    {
        if (DrawnObject.Create(keyTemplateName) is not { } silhouette)
            return null;
        silhouette.SetRootPosition(new Vector3(atCell.Center, atCell.Y));
        silhouette.InitAsKeyhole();
        var key = silhouette.Object.Add<Component_KeyObject>();
        key.drawnObject = silhouette;
        if (atCell.Anchor is { IsKeyhole: true } anchor)
            key.fogGroupId = anchor.KeyedFogGroupId;
        key.OnAwake();
        return key;
    }

    /// <summary>Opens an area. False when there was nothing to open, so that nobody pays for it.</summary>
    public static bool UnlockCloudDungeon(FogGroupID fogId)
    {
        if (!IsDungeonFogId(fogId) || Board.Instance?.m_fogMap?.FogAreas[fogId].OrNone() is not { isInCompletionPhase: false } area)
            return false;
        area.Unfog();
        Globals.CreateFromTemplateAt("ParticleRoot_ChestUnlock", area.Position);
        if (FindKeyholeCellForFogId(fogId) is not { } cell)
            return true;
        Globals.CreateFromTemplateAt("ParticleRoot_KeyholeUnlock_CloudDungeon", cell.m_occupant.OrNone()?.Position3D ?? cell.Position);
        cell.IsUnlocked = true;
        if (!cell.Occupied)
            cell.AddToEmptyCells();
        if (cell.KeyObjectSilhoutte.OrNone() is { } silhouette)
        {
            silhouette.drawnObject.OrNone()?.DestroyDrawnObject(DeathReasonID.PurposeFulfilled);
            cell.KeyObjectSilhoutte = null;
            cell.TryRemovePendingKeyholeParticles();
        }
        return true;
    }

    /// <summary>Dead land that the player can't see yet.</summary>
    public static bool IsThereAnyCellWithFogAndDead()
    {
        if (Board.Instance is not { m_mapData: { } map, m_fogMap: { } fog } board)
            return false;
        for (int x = 0; x < board.m_widthInCells; x++)
        for (int y = 0; y < board.m_heightInCells; y++)
            if (map.Death[x][y] is { DeadLevelValue: not 0 } && fog.FoggedAt(x, y))
                return true;
        return false;
    }

    private static HashSet<MatchObjectDefinition> ChainFrom(MatchObjectDefinition kind)
    {
        var chain = new HashSet<MatchObjectDefinition>();
        for (var next = kind; next is not null && chain.Add(next); )
            next = MatchObjectDefinition.GetDefinition(next.MatchRecipe?.m_defaultOutput.m_outputTemplateName);
        return chain;
    }
}
