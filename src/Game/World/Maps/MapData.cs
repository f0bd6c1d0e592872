using System.Globalization;

namespace Zuvivi.Worlds;

/// <summary>A level's map: the tile on each cell of each layer, by x and then y.</summary>
public sealed class MapData
{
    public const int k_NO_TILE = 0;

    internal const string TileAdvice =
        "Is there a multi-tile object that doesn't have its additional cells set to IsFiller? They need an IsFiller property (mark 'x' in value).\n"
        + "Or maybe you deleted a tile from a tileset that this map is still trying to use.";

    private static readonly MapTileLayerID[] allLayers = Enum.GetValues<MapTileLayerID>();

    private readonly string name;

    /// <param name="name">Tells which map it is in reports.</param>
    public MapData(XmlDataItem xmlData, IEnumerable<string>? additiveMapResourceNames = null, string name = "")
    {
        this.name = name;
        ParseXmlLevelData(xmlData);
        foreach (string additive in additiveMapResourceNames ?? [])
            TryMergeAdditiveMapData(additive);
    }

    public int m_widthInCells { get; private set; }

    public int m_heightInCells { get; private set; }

    public bool m_arraysInitialized { get; private set; }

    public UberDictionary<MapTileLayerID, TiledTile?[][]> Layers { get; } = new("Layers", "MapData");

    public TiledTile?[][] Ground => this[MapTileLayerID.Ground];

    public TiledTile?[][] Death => this[MapTileLayerID.Death];

    public TiledTile?[][] Entities => this[MapTileLayerID.Entities];

    public TiledTile?[][] Fog => this[MapTileLayerID.Fog];

    public TiledTile?[][] FogTop => this[MapTileLayerID.FogTop];

    public TiledTile?[][] Flag => this[MapTileLayerID.Flag];

    public TiledTile?[][] Keyholes => this[MapTileLayerID.Keys];

    public TiledTile?[][] this[MapTileLayerID layer] => Layers[layer] ?? [];

    private void ParseXmlLevelData(XmlDataItem xmlData)
    {
        try
        {
            var map = xmlData.GetFirstElementWithName("map") ?? throw new FormatException("There is no map in it.");
            var firstGIDs = new Dictionary<TiledTileset, int>();
            foreach (var item in map.GetElementsWithName("tileset"))
            {
                int firstGID = item.AttributeInt32("firstgid");
                string source = item.Attribute("source") ?? "";
                source = Globals.StripExtensionFromFilename(source);
                var tileset = TilesetManager.Instance.GetTileset(source);
                firstGIDs[tileset ?? throw new FormatException($"There is no tileset \"{source}\".")] = firstGID;
            }
            TilesetManager.Instance.CalibrateGIDsForCurrentLevel(firstGIDs);
            foreach (var layer in map.GetElementsWithName("layer"))
                ParseXmlMapLayer(layer, Globals.GetEnumValue<MapTileLayerID>(layer.Attribute("name") ?? ""));
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "[MapData]ParseXmlLevelData error!", [name]);
        }
    }

    private void ParseXmlMapLayer(XmlDataItem item, MapTileLayerID layerID)
    {
        int width = item.AttributeInt32("width");
        int height = item.AttributeInt32("height");
        if (!m_arraysInitialized)
            MakeArrays(width, height);
        else if (width != m_widthInCells || height != m_heightInCells)
            GuiManager.ErrorMessage(
                $"Found a layer size mismatch. We expect that all layers cover the entire map. Mismatch sizes: ({width}, {height}) != ({m_widthInCells}, {m_heightInCells})",
                [name, layerID.ToString()]
            );
        if (item.GetFirstElementWithName("data") is not { } data)
            return;

        // Files list rows from the top of the grid down.
        int x = 0;
        int y = height - 1;
        if (data.HasItems)
            foreach (var tile in data.GetElementsWithName("tile"))
                Next(tile.AttributeInt32("gid"));
        else if (data.Attribute("tiles") is { Length: > 0 } tiles)
            foreach (var part in tiles.AsSpan().Split(','))
                Next(int.Parse(tiles.AsSpan(part), NumberStyles.Integer, CultureInfo.InvariantCulture));

        void Next(int gid)
        {
            XML_LoadCell(gid, x, y, layerID);
            if (++x < width)
                return;
            x = 0;
            y--;
        }
    }

    private void MakeArrays(int width, int height)
    {
        (m_widthInCells, m_heightInCells, m_arraysInitialized) = (width, height, true);
        foreach (var layer in allLayers)
        {
            var columns = new TiledTile?[width][];
            for (int x = 0; x < width; x++)
                columns[x] = new TiledTile?[height];
            Layers.Add(layer, columns);
        }
    }

    private void XML_LoadCell(int tileGID, int x, int y, MapTileLayerID layerID)
    {
        // What a layer of another size has beyond the map is left out.
        if (tileGID == k_NO_TILE || x >= m_widthInCells || (uint)y >= (uint)m_heightInCells)
            return;
        var tile = TilesetManager.Instance.GetTile(tileGID);
        if (tile is null)
            GuiManager.ErrorMessage(
                $"Trying to access tile ID [{tileGID}] that doesn't exist. For map layer: {layerID} at cell [{x}, {y}]\n{TileAdvice}",
                [name]
            );
        else if (!tile.IsFiller)
            this[layerID][x][y] = tile;
    }

    /// <summary>Lays another map over this one: its tiles go where this one has none.</summary>
    private void TryMergeAdditiveMapData(string additiveName)
    {
        if (additiveName.Length == 0)
            return;
        var loaded = new LoadedXmlData(additiveName, isEncry: false);
        if (loaded.HadLoadError)
            return;
        var other = new MapData(loaded.Data, name: additiveName);
        if (other.m_widthInCells != m_widthInCells || other.m_heightInCells != m_heightInCells)
            GuiManager.ErrorMessage(
                $"Error loading additive map file {additiveName}. Dimensions of + ({other.m_widthInCells}, {other.m_heightInCells})"
                    + $" do not match base map file dimensions of + ({m_widthInCells}, {m_heightInCells})"
            );
        int width = Math.Min(m_widthInCells, other.m_widthInCells);
        int height = Math.Min(m_heightInCells, other.m_heightInCells);
        foreach (var (layer, tiles) in other.Layers)
            for (int x = 0; x < width; x++)
            for (int y = 0; y < height; y++)
            {
                if (tiles[x][y] is not { } tile)
                    continue;
                if (this[layer][x][y] is null)
                    this[layer][x][y] = tile;
                else
                    GuiManager.ErrorMessage(
                        $"Additive map {additiveName} has a tile that conflicts with a tile in the destination on the {layer} layer at location ({x}, {y})"
                    );
            }
    }
}
