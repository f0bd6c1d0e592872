namespace Zuvivi.Worlds;

/// <summary>One kind of tile that maps are drawn with.</summary>
public sealed class TiledTile
{
    public const int k_TILE_ID_NOT_SET = -1;

    /// <summary>The name that a template goes by in tilesets, and, with a capital, in their sheets.</summary>
    internal const string TemplateProperty = "template";
    internal const string TemplateColumn = "Template";

    private TemplateRef? template;

    public TiledTile() { }

    /// <exception cref="FormatException">The tile has no properties.</exception>
    public TiledTile(XmlDataItem tileXmlDataItem)
    {
        ID = tileXmlDataItem.AttributeInt32("id");
        var properties = tileXmlDataItem.GetFirstElementWithName("properties")
            ?? throw new FormatException($"Tile {ID} has no properties.");
        foreach (var property in properties.GetElementsWithName("property"))
        {
            string value = property.Attribute("value") ?? "";
            switch (property.Attribute("name"))
            {
                case TemplateProperty:
                    template = new TemplateRef(value);
                    break;
                case "IsFiller":
                    IsFiller = true;
                    break;
                case "cameraStart":
                    IsStartingCameraLocation = true;
                    break;
                case "Fog" or "KeyObject":
                    FogGroup = Globals.GetEnumValue<FogGroupID>(value);
                    break;
                case "Flag":
                    flag = value;
                    break;
            }
        }
    }

    public TiledTile(ExcelRow row)
    {
        ID = row["Tile ID"];
        Take(row);
    }

    /// <summary>It only marks a cell that a larger item covers; the item itself stands where its own tile is.</summary>
    public bool IsFiller { get; init; }

    public int ID { get; } = k_TILE_ID_NOT_SET;

    /// <summary>Template of the cell, item or dead land that the tile stands for; null when it stands for none.</summary>
    public string? TemplateName => template?.Name;

    public int DeadLevelValue { get; set; }

    /// <summary>The fog that lies on the cell, or that its keyhole opens.</summary>
    public FogGroupID FogGroup { get; init; }

    public string flag { get; init; } = "";

    public bool IsStartingCameraLocation { get; init; }

    /// <summary>Adds what the tileset's sheet says of the tile.</summary>
    public void Take(ExcelRow row)
    {
        if (row.HasColumn(TemplateColumn))
        {
            if (template is { Name.Length: > 0 })
                GuiManager.ErrorMessage($"The template of a tile is set both in the tileset and in its sheet: {template.Name}");
            if (row[TemplateColumn].HasValue)
                template = new TemplateRef(row[TemplateColumn]);
        }
        DeadLevelValue = row["Dead Level"];
        if (DeadLevelValue > 0)
            Component_FilledWithDeath.AddDeadLevel(
                DeadLevelValue,
                row["Dead HP"],
                row["Dead Saturation"],
                row["Dead Brightness"],
                row["Revival Score"]
            );
    }
}
