/*
 * Loads and shows cells as their fog lifts, and shows the items of an area faintly while it is
 * still fogged. For the faint view, LoadFogUnderTemplate has CreateEntity collect new items in
 * transparencyDrawnObjects, then dims their sprites after a short delay; UnveilItem undoes this
 * from colorsUnderFog. When a cell opens, its ground is loaded before death and items, and
 * LetCellAppear plays it in over a piece of earth. The earth table holds at most one piece for
 * each place, until the cell appears. Most methods need m_mapData, and some m_fogMap, to be set.
 */
namespace Zuvivi.Worlds;

// What happens to the land when its fog lifts, or becomes see-through.
public sealed partial class Board
{
    /// <summary>
    /// A factor, not a fixed alpha: an opaque sprite goes to about 0.78, and one at 0.5 to about
    /// 0.39.
    /// </summary>
    private const float AlphaUnderFog = 200 / 255f;
    /// <summary>
    /// Also serves as a mark: the delayed fade touches only sprites that still have this order.
    /// </summary>
    private const int OrderUnderFog = -2;
    private const float SecondsUntilFaded = 0.4f;

    private const float SecondsOfHop = 1.5f;

    /// <summary>
    /// The colour each sprite had before it was dimmed. An entry lasts from the fade until
    /// UnveilItem, and its presence keeps a sprite from being dimmed twice.
    /// </summary>
    private readonly Dictionary<SpriteRenderer, Color> colorsUnderFog = [];
    private readonly Dictionary<(int X, int Y), SceneObject> earth = [];

    /// <summary>The items that one sees through the fog.</summary>
    public List<DrawnObject> transparencyDrawnObjects { get; } = [];

    /// <summary>
    /// Raised by LoadFogUnderTemplate around its loading loop. While it is up, CreateEntity skips
    /// items that need no cell, makes nothing on an occupied block and records what it creates.
    /// </summary>
    private bool isLoadingTransparencyDrawnObject { get; set; }

    /// <summary>A cloud is about to go: earth lies wherever cells are still to come, so that no water shows there.</summary>
    public void LayEarthAround(int x, int y, FogGroupID group)
    {
        // Covers the place and its eight neighbours: for (5, 5), 4 to 6 both ways. The grid test
        // must come first, as it guards the array lookups after it.
        for (int atX = x - 1; atX <= x + 1; atX++)
        for (int atY = y - 1; atY <= y + 1; atY++)
            if (IsOnGrid(atX, atY) && m_cells[atX][atY] is null && m_fogMap![atX][atY] == group)
                LayEarth(atX, atY);
    }

    /// <summary>The fog over a cell has lifted.</summary>
    public void LoadCellDuringGameplay_Unfog(int x, int y, bool IsNotPremium, bool isEventPointFog)
    {
        if (!IsOnGrid(x, y))
            return;
        if (m_cells[x][y]?.DeathComponent is { } death)
            death.Enabled = true;
        // Ground goes first because it may create the cell, and the death state belongs to a cell.
        LoadCellFromMapData(x, y, MapTileLayerID.Ground);
        LoadCellFromMapData(x, y, MapTileLayerID.Death);
        RefreshLinksAround(x, y);
        // Premium land stops here: it loses its death colour, but no items are loaded and no
        // appearance is played.
        if (!IsNotPremium)
        {
            GetCell(x, y, true, true)?.TryRemoveFillDeathColor();
            return;
        }
        if (isEventPointFog)
            ItemTip.RefreshAllTips();
        if (m_cells[x][y]?.m_occupant.OrNone() is { } item)
        {
            // The item was there before the fog lifted, so it is not loaded again. Only its anchor
            // cell brings it out: a 2x2 item opens over four cells but comes out once.
            if (item.m_metaCell?.Anchor == m_cells[x][y])
                item.ComeOutOfFog();
        }
        else if (!isEventPointFog)
        {
            LoadCellFromMapData(x, y, MapTileLayerID.Entities);
        }
        LetCellAppear(x, y);
    }

    /// <summary>An event has freed ground of its level.</summary>
    public void LoadUnlockGround(int x, int y)
    {
        bool staysFogged = m_fogMap!.LoadUnlockGroundFog(x, y);
        LoadCellFromMapData(x, y, MapTileLayerID.Ground);
        LoadCellFromMapData(x, y, MapTileLayerID.Death);
        RefreshLinksAround(x, y);
        // Ground that is still fogged gets its cell now, while items, animation and sound are left
        // out.
        if (staysFogged)
            return;
        LoadCellFromMapData(x, y, MapTileLayerID.Entities);
        LetCellAppear(x, y);
        if (m_cells[x][y] is { } cell)
            AudioManager.PlayAt(AudioManager.SFX_FogUnitCleared, cell.Position);
    }

    /// <summary>The other cells covered by the map item anchored at this one; none for a 1x1 item.</summary>
    public List<(int X, int Y)>? Fog_PreLoadCellEntity_GetDependentCellCoords(int x, int y)
    {
        if (
            !IsOnGrid(x, y)
            || m_mapData!.Entities[x][y]?.TemplateName is not { Length: > 0 } name
            || MatchObjectDefinition.GetDefinition(name) is not { RequiresCellPlacement: true, AreaInTiles: > 1 } definition
        )
            return null;
        // For a 2x2 item at (3, 4) the result is (3, 5), (4, 4), (4, 5). If any part leaves the
        // grid the result is null, not a shortened list.
        var covered = new List<(int, int)>();
        for (int i = 0; i < definition.WidthInTiles; i++)
        for (int j = 0; j < definition.HeightInTiles; j++)
        {
            if (!IsOnGrid(x + i, y + j))
            {
                GuiManager.ErrorMessage($"It appears that a multitile object is extending beyond the board. Obj: {name}, at ({x}, {y})");
                return null;
            }
            if (i > 0 || j > 0)
                covered.Add((x + i, y + j));
        }
        return covered;
    }

    /// <summary>Shows faintly what lies under an area.</summary>
    public void LoadFogUnderTemplate(FogGroupID groupID)
    {
        transparencyDrawnObjects.Clear();
        isLoadingTransparencyDrawnObject = true;
        // Occupied cells are skipped so that an item already there, such as a saved one, does not
        // come twice.
        foreach (var (x, y) in PlacesOnMapUnder(groupID))
            if (m_cells[x][y] is not { Occupied: true })
                LoadCellFromMapData(x, y, MapTileLayerID.Entities);
        isLoadingTransparencyDrawnObject = false;

        // A list of its own, because the delayed action runs after this method returns and another
        // call may have cleared transparencyDrawnObjects by then.
        var sprites = new List<SpriteRenderer>();
        foreach (var item in transparencyDrawnObjects)
            sprites.AddRange(SpritesOf(item));
        foreach (var sprite in sprites)
            sprite.OrderInLayer = OrderUnderFog;
        DelayInvoke.DelayDo(
            () =>
            {
                // An item may be destroyed or unveiled during the delay; the first two tests leave
                // such sprites alone. TryAdd stores the full colour before it is dimmed.
                foreach (var sprite in sprites)
                    if (sprite.Exists() && sprite.OrderInLayer == OrderUnderFog && colorsUnderFog.TryAdd(sprite, sprite.Color))
                        sprite.Color = sprite.Color.WithAlpha(sprite.Color.A * AlphaUnderFog);
            },
            SecondsUntilFaded
        );
    }

    /// <summary>The clocks of timed chests begin to run once they can be reached.</summary>
    public void SetTimeBox(FogGroupID groupID)
    {
        foreach (var (x, y) in PlacesOnMapUnder(groupID))
        {
            if (isOccupyCell(x, y) is not { } item)
                continue;
            switch (item.Definition?.TemplateName)
            {
                case "Time_Choice_Chest_1" or "Time_Choice_Chest_2" or "Time_Choice_Chest_3":
                    MassifAutoChooseManager.Instance.TimeChoiceChestCreated(item);
                    break;
                case "Time_Chest_1" or "Time_Chest_2":
                    TimeChestManager.TimeChestCreate(item);
                    break;
            }
        }
    }

    public void SetTransparencyFogGroup() => m_fogMap!.FogAreas.Values.FirstOrDefault()?.SetTransparencyFogGroup();

    /// <summary>A regular fog area of the camp: neither premium land nor part of an activity.</summary>
    public bool IsMainFog(Component_FogArea curFogArea) =>
        !FogMap.IsLeafActivity(curFogArea.m_fogGroup) && !FogMap.IsPremiumLand(curFogArea.m_fogGroup);

    /// <summary>
    /// The anchor decides for a large item, and an item on no cells counts as still locked.
    /// </summary>
    public bool IsUnLockFogAreas(DrawnObject drawnObject) => drawnObject.m_metaCell?.Anchor is { Fogged: false };

    /// <summary>Draws an item as usual again that was seen through the fog.</summary>
    public void UnveilItem(DrawnObject item)
    {
        foreach (var sprite in SpritesOf(item))
        {
            // Resetting the order also cancels a fade still waiting. Only alpha is restored below,
            // so a tint changed in the meantime stays; a sprite that was never dimmed keeps its
            // colour.
            sprite.OrderInLayer = 0;
            if (colorsUnderFog.Remove(sprite, out var color))
                sprite.Color = sprite.Color.WithAlpha(color.A);
        }
    }

    private void LetCellAppear(int x, int y)
    {
        LayEarth(x, y);
        ObjectAnim.PlayCellAppears(x, y);
        // The place leaves the table at once, though the earth itself stays for 1.5 seconds
        // beneath the appearing cell.
        if (earth.Remove((x, y), out var below))
            below.DestroyAfter(SecondsOfHop);
    }

    private void LayEarth(int x, int y)
    {
        // Callers may ask repeatedly: the table check prevents a second piece, and Add would throw
        // on a duplicate key.
        if (m_mapData!.Ground[x][y] is null || earth.ContainsKey((x, y)) || IsLockedEventGround(x, y))
            return;
        // Half a step in each direction gives the middle of the cell: (3, 4) becomes (3.5, 4.5) on
        // the grid.
        var place = MapGridToWorld(x + 0.5f, y + 0.5f);
        if (Globals.CreateFromTemplateAt("Earth", new Vector3(place, place.Y)) is { } below)
            earth.Add((x, y), below);
    }

    /// <summary>
    /// Goes by the fog tiles of the map, not by m_fogMap, and yields places lazily, so the caller's
    /// work on one place runs before the next is looked up.
    /// </summary>
    private IEnumerable<(int X, int Y)> PlacesOnMapUnder(FogGroupID group)
    {
        for (int x = 0; x < m_widthInCells; x++)
        for (int y = 0; y < m_heightInCells; y++)
            if (m_mapData!.Fog[x][y] is { } tile && tile.FogGroup == group)
                yield return (x, y);
    }

    /// <summary>
    /// Looks at the item and its children, but not at the children's own children.
    /// </summary>
    private static IEnumerable<SpriteRenderer> SpritesOf(DrawnObject item)
    {
        if (item.Get<SpriteRenderer>() is { } own)
            yield return own;
        foreach (var child in item.Object.Children)
            if (child.Get<SpriteRenderer>() is { } sprite)
                yield return sprite;
    }
}
