namespace Zuvivi.Worlds;

/// <summary>Which cells lie under fog, and the fog areas.</summary>
public sealed partial class FogMap
{
    public Level? m_levelOwner;
    public FogGroupID[][] m_fogMap = [];
    public readonly UberDictionary<FogGroupID, Component_FogArea> FogAreas = new("FogAreas");

    public FogGroupID[] this[int x] => m_fogMap[x];

    [Pending] public FogGroupID GetFogGroupId(int x, int y) => FogGroupID.NONE;
    [Pending] public bool VerifyIndex(int x, int y) => false;
    [Pending] public bool FoggedAt(int x, int y) => false;
    [Pending] public bool IsClearAt(int x, int y) => true;
    [Pending] public void Set(int x, int y, FogGroupID group) { }
    [Pending] public Component_FogArea? GetFogAreaAt(int tileX, int tileY) => null;
    [Pending] public bool IsPremiumLand(FogGroupID group) => false;
    [Pending] public bool IsPremiumLand(int x, int y) => false;
    [Pending] public static bool IsPremiumCell(int xCell, int yCell) => false;
    [Pending] public List<(int X, int Y)> GetCellPositionsByFogId(FogGroupID group) => [];
    [Pending] public Component_FogArea? GetPremiumFogArea(int premiumLandType) => null;
    [Pending] public bool IsExistFogArea(FogGroupID group) => false;
    [Pending] public bool IsUnLockedFogArea(FogGroupID group) => true;
    [Pending] public Component_FogArea? GetNextFogArea(Component_FogArea curFogArea) => null;
    [Pending] public Component_FogArea? GetSmallFogArea() => null;
    [Pending] public static FogGroupID GetLeafActivityCurFirstFogGroupID() => FogGroupID.NONE;
    [Pending] public static Component_FogArea? GetLeafActivityFogArea(FogGroupID group) => null;
    [Pending] public static Component_FogArea? GetLeafActivityCurFirstFogArea() => null;
    [Pending] public static Component_FogArea? GetLeafActivityCurLastFogArea() => null;
    [Pending] public static int GetLeafMapUnlockedCellCount() => 70;
    [Pending] public SaveData_FogMap GetSaveDataObject() => new();
    [Pending] public void ReLockFogArea() { }
}
