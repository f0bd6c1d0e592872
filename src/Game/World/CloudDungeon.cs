namespace Zuvivi.Worlds;

/// <summary>Fog areas that open with a key item.</summary>
public static partial class CloudDungeon
{
    [Pending] public static bool IsCloudDungeonFogId(FogGroupID fogId) => false;
    [Pending] public static bool IsPinkCloudDungeonFogId(FogGroupID fogId) => false;
    [Pending] public static bool IsEventShipCloudDungeonFogID(FogGroupID fogId) => false;
    [Pending] public static bool IsDungeonFogId(FogGroupID fogId) => false;
    [Pending] public static bool FitsKeyhole(DrawnObject possibleKey, Cell keyholeCell) => false;
    [Pending] public static Cell? FindKeyholeCellForFogId(FogGroupID fogId) => null;
    [Pending] public static void MakeCellKeyhole(MetaCell metaCell, FogGroupID fogId, MatchObjectDefinition keyDefinition) { }
    [Pending] public static bool UnlockCloudDungeon(FogGroupID fogId) => false;
    [Pending] public static bool IsThereAnyCellWithFogAndDead() => false;
}
