/*
 * Gives fixed answers about fog: no area is the main one, and every item counts as lying in
 * unlocked areas.
 */
namespace Zuvivi.Worlds;

public sealed partial class Board
{
    [Pending] public void LoadCellDuringGameplay_Unfog(int x, int y, bool IsNotPremium, bool isEventPointFog) { }
    /// <summary>
    /// Null, not an empty list, stands for no dependent cells.
    /// </summary>
    [Pending] public List<(int X, int Y)>? Fog_PreLoadCellEntity_GetDependentCellCoords(int x, int y) => null;
    [Pending] public void LoadFogUnderTemplate(FogGroupID groupID) { }
    [Pending] public void SetTimeBox(FogGroupID groupID) { }
    [Pending] public void SetTransparencyFogGroup() { }
    [Pending] public bool IsMainFog(Component_FogArea curFogArea) => false;
    [Pending] public bool IsUnLockFogAreas(DrawnObject drawnObject) => true;
}
