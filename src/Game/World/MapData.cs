namespace Zuvivi.Worlds;

/// <summary>A level map: what stands on each cell of each layer.</summary>
public sealed partial class MapData
{
    public int m_widthInCells;
    public int m_heightInCells;
    public readonly UberDictionary<MapTileLayerID, TiledTile?[][]> Layers = new("Layers");
}
