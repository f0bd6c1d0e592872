namespace Zuvivi.Worlds;

/// <summary>The layers of a level map.</summary>
public enum MapTileLayerID
{
    Ground = 0,
    Death = 1,
    Entities = 2,
    Fog = 3,
    FogTop = 4,
    Flag = 5,
    Keys = 6,
}
