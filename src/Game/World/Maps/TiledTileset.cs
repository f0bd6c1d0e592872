namespace Zuvivi.Worlds;

/// <summary>The tiles of one tileset by their numbers in it.</summary>
public sealed class TiledTileset
{
    public const string k_DataResourceFileName = "Tiles_";

    private const string Ciphered = "_encry";

    private TiledTileset(string id, string path)
    {
        ID = id;
        m_filePath = path;
    }

    public string ID { get; }

    public string m_filePath { get; }

    public UberDictionary<int, TiledTile> Tiles { get; } = new("Tiles", "TiledTileset");

    /// <summary>How many places for tiles its picture has.</summary>
    public int NumTileSlots { get; private set; }

    public TiledTile? this[int localID]
    {
        get
        {
            if (HasTile(localID))
                return Tiles[localID];
            GuiManager.ErrorMessage($"Trying to access tile ID [{localID}] that doesn't exist in the tileset: {ID}\n{MapData.TileAdvice}");
            return null;
        }
    }

    public bool HasTile(int localID) => Tiles.ContainsKey(localID);

    /// <summary>Reads a tileset and its sheet; null, with a report, when that can't be done.</summary>
    public static TiledTileset? Load(string resourceName)
    {
        string name = resourceName.Contains(Ciphered, StringComparison.Ordinal) ? resourceName : resourceName + Ciphered;
        string path = "Levels/" + name;
        try
        {
            var tileset = new TiledTileset(Globals.StripPathAndFileExtension(name), path);
            tileset.Read(new LoadedXmlData(path, isEncry: true).Data);
            tileset.ReadSheet(new ExcelTextDatabase(k_DataResourceFileName + tileset.ID));
            return tileset;
        }
        catch (Exception e)
        {
            GuiManager.ErrorMessage(e, $"Error trying to load TiledTileset file: \n{path}");
            return null;
        }
    }

    private void Read(XmlDataItem document)
    {
        var root = document.GetFirstElementWithName("tileset") ?? throw new FormatException("There is no tileset in it.");
        var image = root.GetFirstElementWithName("image") ?? throw new FormatException("The tileset has no image.");
        int width = root.AttributeInt32("tilewidth");
        int height = root.AttributeInt32("tileheight");
        if (width != 0 && height != 0)
            NumTileSlots = image.AttributeInt32("width") / width * (image.AttributeInt32("height") / height);
        foreach (var item in root.GetElementsWithName("tile"))
        {
            var tile = new TiledTile(item);
            Tiles.Add(tile.ID, tile);
        }
    }

    private void ReadSheet(ExcelTextDatabase sheet)
    {
        foreach (var row in sheet.Rows)
        {
            if (!row["Tile ID"].HasValue)
                continue;
            if (Tiles.TryGetValue(row["Tile ID"], out var tile))
                tile.Take(row);
            else
                Tiles.Add(row["Tile ID"], new TiledTile(row));
        }
    }
}
