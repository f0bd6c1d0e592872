namespace Zuvivi.Worlds;

/// <summary>Keeps the tilesets, and turns the tile numbers of the map that was read last into tiles.</summary>
public sealed class TilesetManager : SingletonClass<TilesetManager>
{
    private Dictionary<TiledTileset, int> m_tilesetToFirstGIDMap = [];

    /// <summary>The tilesets by the names they were asked for, in the order of loading.</summary>
    public UberDictionary<string, TiledTileset> Tilesets { get; } = new("Tilesets", "TilesetManager");

    public TiledTile? this[int tileGID] => GetTile(tileGID);

    /// <summary>The tileset of that name. One that can't be read is tried again the next time.</summary>
    public TiledTileset? GetTileset(string resourceName)
    {
        if (Tilesets[resourceName] is { } known)
            return known;
        if (TiledTileset.Load(resourceName) is not { } loaded)
            return null;
        Tilesets.Add(resourceName, loaded);
        return loaded;
    }

    public TiledTile? GetTile(int tileGID)
    {
        foreach (var tileset in Tilesets.Values)
            if (
                m_tilesetToFirstGIDMap.TryGetValue(tileset, out int first)
                && tileGID >= first
                && tileGID < first + tileset.NumTileSlots
                && tileset.Tiles.TryGetValue(tileGID - first, out var tile)
            )
                return tile;
        GuiManager.ErrorMessage($"TilesetManager.GetTile() could not find a tile with the global ID: {tileGID} for the requested level.");
        return null;
    }

    public void CalibrateGIDsForCurrentLevel(Dictionary<TiledTileset, int> tilesetToFirstGIDMap) =>
        m_tilesetToFirstGIDMap = tilesetToFirstGIDMap;
}
