namespace Zuvivi.Worlds;

/// <summary>One kind of tile that maps are drawn with.</summary>
public sealed partial class TiledTile
{
    public const int k_TILE_ID_NOT_SET = -1;

    public bool IsFiller;
    public int ID = k_TILE_ID_NOT_SET;
    public string? TemplateName;
    public int DeadLevelValue;
    public FogGroupID FogGroup;
    public string flag = "";
    public bool IsStartingCameraLocation;
}
