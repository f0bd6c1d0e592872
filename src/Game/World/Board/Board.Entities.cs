/*
 * Turns map tiles and save records into items and creatures on the board. A fresh tile goes
 * through CreateEntity, which ends in a locked keyhole, an item on its block of cells, or nothing.
 * Saved records come back through LoadFromSave_EntitiesLayer, items before creatures, and a saved
 * item is first tried as the silhouette of a keyhole. CreateEntity also serves the see-through
 * pass of LoadFogUnderTemplate, which raises isLoadingTransparencyDrawnObject and reads the new
 * items from transparencyDrawnObjects. Errors are caught for each tile or record, so one bad entry
 * does not stop the rest.
 */
namespace Zuvivi.Worlds;

// Puts items and creatures on the board.
public sealed partial class Board
{
    /// <summary>The saved items, then the creatures that are in this level.</summary>
    public void LoadFromSave_EntitiesLayer()
    {
        // Asked first: an elf that an older game unpacked lies among the items, and joins these records as it comes.
        var creatures = OwnedMonsterManager.GetMonstersWithCurrentLevel(GetLevelName());
        LoadSaveDrawnObjects();
        LoadSaveMonsterObjects(creatures);
    }

    /// <summary>
    /// The place (x, y) is the corner from which the item's block of cells is measured. The order
    /// of the checks matters: the definition is settled first, then the land, then a keyhole, and
    /// only then whether the block is free.
    /// </summary>
    private void CreateEntity(TiledTile tile, int x, int y)
    {
        try
        {
            if (tile.TemplateName is not { Length: > 0 } name)
            {
                GuiManager.ErrorMessage($"Level {GetLevelName()} has an entity tile without a template: {tile.ID} at cell [{x}, {y}]");
                return;
            }
            if (MatchObjectDefinition.GetDefinition(name) is not { } definition)
            {
                GuiManager.ErrorMessage(
                    $"[LoadCellFromMapData_Entities] matchObjectDefinition == null ,name:{name}",
                    [GetLevelName(), $"{x},{y}"]
                );
                return;
            }
            // In a level completed before, the win proxy takes the item's place. This comes ahead
            // of the size checks, so the block below is measured for the proxy. A proxy without a
            // definition of its own leaves the first one in force.
            if (
                m_ownerLevel?.Data is { EverCompleted: true }
                && definition.WinProxyTemplate is { } proxy
                && MatchObjectDefinition.GetDefinition(proxy.Name) is { } other
            )
                definition = other;

            // Every cell of the block must exist before a MetaCell is built on it. A block without
            // land creates nothing; the log entry is left out only where the map's flag for this
            // place contains "Hw".
            if (
                WouldMetaCellBeOutOfBounds_OrOverNullCell(
                    x,
                    y,
                    definition.WidthInTiles,
                    definition.HeightInTiles,
                    OOBErrorTypeID.SuppressErrors
                )
            )
            {
                if (m_mapData!.Flag[x][y]?.flag.Contains("Hw", StringComparison.Ordinal) != true)
                    Session.Log.Error(
                        $"Level {GetLevelName()} has no land for {definition.TemplateName} at cell [{x}, {y}]: the cell doesn't exist."
                    );
                return;
            }
            var block = new MetaCell(x, y, definition.WidthInTiles, definition.HeightInTiles);
            // On a keyhole the tile names the key that fits, so its definition goes to the keyhole
            // and no item is created.
            if (m_mapData!.Keyholes[x][y] is { } keyhole)
            {
                CloudDungeon.MakeCellKeyhole(block, keyhole.FogGroup, definition);
                return;
            }
            // An item that occupies no cell would come again at each restart: it waits until the fog lifts.
            if (isLoadingTransparencyDrawnObject && !definition.RequiresCellPlacement)
                return;
            // Cells of a large item may have been open, and used, before its own cell was.
            if (m_ownerLevel is { LoadComplete: true } && block.Occupied)
            {
                // During play the item is not lost: it appears at the middle of its block and
                // moves to a free cell. The see-through pass creates nothing here.
                if (!isLoadingTransparencyDrawnObject)
                    DrawnObject.CreateAtPointAndSwoopToFreeCell(definition.TemplateName, new Vector3(block.Center, block.Y));
                return;
            }
            if (definition.CreateInMetaCell(block, isLevelLoad: true, isFromFreshMapData: true) is not { } item)
                return;
            item.MakeImmuneToDeathOnCreation = false;
            // LoadFogUnderTemplate finds the items to fade in this list, so an item missing from
            // it would be drawn at full strength.
            if (isLoadingTransparencyDrawnObject)
                transparencyDrawnObjects.Add(item);
        }
        catch (Exception e)
        {
            GuiManager.ErrorMessage(e, $"Error loading cell Entity (tile GID: {tile.ID}) from XML in level: {GetLevelName()}");
        }
    }

    /// <summary>
    /// Reads the map's whole entity layer without creating anything, so eggs still under fog count
    /// too. Each template name is listed once, however many tiles carry it, and eggs outside the
    /// Eggs category are passed over.
    /// </summary>
    private void FindLevelEggs()
    {
        foreach (var column in m_mapData!.Entities)
        foreach (var tile in column)
        {
            if (tile?.TemplateName is not { Length: > 0 } name || MatchObjectDefinition.GetDefinition(name) is not { IsEgg: true } egg)
                continue;
            if (egg.Categories is null)
                GuiManager.ErrorMessage("An egg on the map has no list of categories: " + name);
            else if (egg.HasCategory(CategoryID.Eggs) && !LevelEggTemplateNames.Contains(name))
                LevelEggTemplateNames.Add(name);
        }
    }

    private void LoadSaveDrawnObjects()
    {
        // Without loaded save data the list is empty and nothing happens.
        foreach (var record in SaveData_Level.CurrentLoadedData?.m_drawnObjectsData ?? [])
        {
            // The two attempts have separate handlers: when the keyhole attempt throws, the record
            // still goes on to be loaded as an ordinary item.
            try
            {
                if (TryPutBackIntoKeyhole(record))
                    continue;
            }
            catch (Exception e)
            {
                MyDebug.LogErrorSp(e, "[LoadFromSave_EntitiesLayer_SingleEntity] error!");
            }
            try
            {
                DrawnObject.LoadFromSave_Entity(record, droppedFromInstanceLoot: false);
            }
            catch (Exception e)
            {
                GuiManager.ErrorMessage(
                    e,
                    "LoadSaveDrawnObjects Initializing object from save data. The data loaded fine from the save file,"
                        + $" but creating the object failed: {record.m_templateName}"
                );
                // The level receives the record that could not become an item, so it is not
                // dropped along with the error.
                m_ownerLevel!.KeepUnrestored(record);
            }
        }
    }

    // The silhouette in a locked keyhole is saved like a key, but is no item of its own.
    private bool TryPutBackIntoKeyhole(SaveData_DrawnObject record)
    {
        // True means that the record is used up; false sends it on to ordinary loading. The
        // definition's size wins over the saved one, which serves only when the template is
        // unknown.
        var definition = MatchObjectDefinition.GetDefinition(record.m_templateName);
        int width = definition?.WidthInTiles ?? record.m_widthInTiles;
        int height = definition?.HeightInTiles ?? record.m_heightInTiles;
        if (width < 1 || height < 1)
        {
            GuiManager.ErrorMessage($"We are trying to load an object without its size/data: {record.m_templateName} UnknownObjectInSave");
            return false;
        }
        var position = definition is null ? record.m_position : Globals.WideLevelBoundsCheck(definition, record.m_position);
        // The saved position is the middle of the item, so the block is sought around it and not
        // from a corner.
        if (GetMetaCell_CenteredOn(position.X, position.Y, width, height) is not { } block)
            return false;
        if (block.Anchor is not { } anchor)
        {
            MyDebug.LogErrorSp($"[LoadFromSave_EntitiesLayer_SingleEntity] anchor == null,position{position}{record.m_templateName}");
            return false;
        }
        // The record is a silhouette only if its template is known, the anchor is still a locked
        // keyhole, that keyhole wants this very definition, and the map has a keyhole there. A key
        // lying on open ground fails the second test and loads as an item.
        if (
            definition is null
            || !anchor.IsLockedKeyhole
            || anchor.KeyObjectDefinition != definition
            || m_mapData!.Keyholes[anchor.m_xIndex][anchor.m_yIndex] is null
        )
            return false;
        // A second record there is the real key, which the player was holding over the keyhole.
        if (anchor.KeyObjectSilhoutte.Exists())
            return false;
        // The fog group comes from the anchor cell, as the record is not asked for one.
        CloudDungeon.MakeCellKeyhole(block, anchor.KeyedFogGroupId, definition);
        return true;
    }

    /// <summary>
    /// The caller gathers the list before any item is loaded, so this method must not ask for it
    /// anew.
    /// </summary>
    private static void LoadSaveMonsterObjects(List<SaveData_DrawnObject> creatures)
    {
        foreach (var record in creatures)
        {
            // A parcel stands for a creature that only a newer game knows.
            if (MatchObjectDefinition.ContainsKey(record.m_templateName) && !DrawnObject.CanCreateObjectTemplate(record.m_templateName))
                continue;
            try
            {
                // Creatures are not held by the grid, so a restored one is moved back if it lies
                // out of bounds. A null result skips that step.
                DrawnObject.LoadFromSave_Entity(record, droppedFromInstanceLoot: false)?.MoveOffGridObjInBoundsIfNeeded();
            }
            catch (Exception e)
            {
                GuiManager.ErrorMessage(
                    e,
                    "LoadSaveMonsterObjects Initializing object from save data. The data loaded fine from the save file,"
                        + $" but creating the object failed: {record.m_templateName}"
                );
            }
        }
    }
}
