namespace Zuvivi.Worlds;

/// <summary>Tells which cells lie under fog and to which area each belongs.</summary>
public sealed partial class FogMap
{
    private const FogGroupID FirstPremium = FogGroupID.M3;
    private const FogGroupID LastPremium = FogGroupID.Q3;

    private readonly Board board;
    private readonly MapData map;

    /// <param name="cellsThatHadSaveDataWithLastLoad">The places that have a cell record in the level's save.</param>
    public FogMap(Board board, MapData map, Level levelOwner, bool[][] cellsThatHadSaveDataWithLastLoad)
    {
        (this.board, this.map, m_levelOwner) = (board, map, levelOwner);
        if (SaveData_Level.CurrentLoadedData?.m_boardData?.m_fogMapData?.m_fogGroupIDMap is { Length: > 0 } saved)
            m_fogMap = Init_FromSavedFogMapData(saved, cellsThatHadSaveDataWithLastLoad);
        else
            m_fogMap = Grid(FogOnMap);
    }

    public Level m_levelOwner { get; }

    /// <summary>The fog group of each cell, by x and then y.</summary>
    public FogGroupID[][] m_fogMap { get; }

    /// <summary>The areas that aren't open yet.</summary>
    public UberDictionary<FogGroupID, Component_FogArea> FogAreas { get; } = new("FogAreas", "FogMap");

    public FogGroupID[] this[int x] => m_fogMap[x];

    public static bool IsLeafActivity(FogGroupID group) => group is >= LeafActivityStartFogGroupID and <= LeafActivityEndFogGroupID;

    public static bool IsPremiumLand(FogGroupID group) => group is >= FirstPremium and <= LastPremium;

    /// <summary>The cells under fog that only a purchase lifts.</summary>
    public static HashSet<(int X, int Y)> premiumCellPosition => My.premiumCellPosition;

    public bool IsPremiumLand(int x, int y) => IsPremiumLand(GetFogGroupId(x, y));

    public FogGroupID GetFogGroupId(int x, int y) => VerifyIndex(x, y) ? m_fogMap[x][y] : FogGroupID.NONE;

    public bool VerifyIndex(int x, int y)
    {
        if ((uint)x < (uint)m_fogMap.Length && (uint)y < (uint)m_fogMap[0].Length)
            return true;
        GuiManager.ErrorMessage(
            (uint)x >= (uint)m_fogMap.Length ? $"Fog Map x index out of bounds: {x}" : $"Fog Map y index out of bounds: {y}"
        );
        return false;
    }

    public bool FoggedAt(int x, int y) => GetFogGroupId(x, y) != FogGroupID.NONE;

    public bool IsClearAt(int x, int y) => !FoggedAt(x, y);

    public void Set(int x, int y, FogGroupID group)
    {
        if (!VerifyIndex(x, y))
            return;
        m_fogMap[x][y] = group;
        DressAround(x, y);
    }

    /// <summary>The area over a cell; null also off the board.</summary>
    public Component_FogArea? GetFogAreaAt(int tileX, int tileY) =>
        (uint)tileX < (uint)m_fogMap.Length
        && (uint)tileY < (uint)m_fogMap[0].Length
        && m_fogMap[tileX][tileY] is var group and not FogGroupID.NONE
            ? FogAreas[group]
            : null;

    public List<(int X, int Y)> GetCellPositionsByFogId(FogGroupID group)
    {
        var cells = new List<(int, int)>();
        for (int x = 0; x < m_fogMap.Length; x++)
        for (int y = 0; y < m_fogMap[x].Length; y++)
            if (m_fogMap[x][y] == group)
                cells.Add((x, y));
        return cells;
    }

    public bool IsExistFogArea(FogGroupID group) => FogAreas[group].Exists();

    /// <summary>The area is open, or has begun to open.</summary>
    public bool IsUnLockedFogArea(FogGroupID group) => FogAreas[group].OrNone() is not { isInUnFogAction: false };

    public Component_FogArea? GetPremiumFogArea(int premiumLandType)
    {
        var goalType = PremiumLandManager.GetGameActionTypeID(premiumLandType);
        return goalType == 0 ? null : FogAreas.Values.FirstOrDefault(area => area.m_fogGoal?.GoalType == goalType);
    }

    /// <summary>The area with the next higher requirement.</summary>
    public Component_FogArea? GetNextFogArea(Component_FogArea curFogArea) =>
        OrdinaryAreas()
            .Where(area => !area.isUnLock && area.m_fogGoal!.TimesToComplete > (curFogArea.m_fogGoal?.TimesToComplete ?? 0))
            .MinBy(area => area.m_fogGoal!.TimesToComplete);

    /// <summary>The area with the lowest requirement.</summary>
    public Component_FogArea? GetSmallFogArea() => OrdinaryAreas().MinBy(area => area.m_fogGoal!.TimesToComplete);

    /// <summary>The record references the live grid, since it is written at once.</summary>
    public SaveData_FogMap GetSaveDataObject() => new() { m_fogGroupIDMap = m_fogMap };

    private IEnumerable<Component_FogArea> OrdinaryAreas() =>
        FogAreas.Values.Where(area => area.m_fogGoal is not null && !IsPremiumLand(area.m_fogGroup) && !IsLeafActivity(area.m_fogGroup));

    private FogGroupID FogOnMap(int x, int y) => map.Fog[x][y]?.FogGroup ?? FogGroupID.NONE;

    private FogGroupID[][] Grid(Func<int, int, FogGroupID> group)
    {
        var columns = new FogGroupID[board.m_widthInCells][];
        for (int x = 0; x < columns.Length; x++)
        {
            columns[x] = new FogGroupID[board.m_heightInCells];
            for (int y = 0; y < columns[x].Length; y++)
                columns[x][y] = group(x, y);
        }
        return columns;
    }

    // The map may have changed since the save: what was opened stays open, and the rest is as the map has it now.
    private FogGroupID[][] Init_FromSavedFogMapData(FogGroupID[][] saved, bool[][] wasSaved)
    {
        var grid = Grid(
            (x, y) =>
                x < saved.Length && saved[x] is { } column && y < column.Length && FogOnMap(x, y) != FogGroupID.NONE
                    ? column[y]
                    : FogGroupID.NONE
        );
        var present = new HashSet<FogGroupID>();
        for (int x = 0; x < grid.Length; x++)
        for (int y = 0; y < grid[x].Length; y++)
        {
            if (!wasSaved[x][y] && map.Ground[x][y] is not null)
                grid[x][y] = FogOnMap(x, y);
            present.Add(grid[x][y]);
        }
        // Places without ground keep their fog as long as there is any of that area over land.
        for (int x = 0; x < grid.Length; x++)
        for (int y = 0; y < grid[x].Length; y++)
        {
            if (
                !wasSaved[x][y]
                && map.Ground[x][y] is null
                && FogOnMap(x, y) is var group
                && group != FogGroupID.NONE
                && present.Contains(group)
            )
                grid[x][y] = group;
            if (map.FogTop[x][y] is { IsFiller: false } && grid[x][y] == FogGroupID.NONE)
                map.FogTop[x][y] = null;
        }
        return grid;
    }
}
