/*
 * Sorts the board's cells into lists of living, dead, empty and outermost land, and answers
 * questions about the land's health from those lists or by a fresh walk over the grid. Loading
 * fills the lists. Afterwards AddDeathComponentToCell takes a dying cell out of the living ones,
 * and the cell's own CellReturnedToLife puts it back. A cell under fog stays out of DeadCells even
 * when it is dead, so "no dead cells" speaks only of land in the open.
 */
namespace Zuvivi.Worlds;

// Which land lives, is dead or lies under fog.
public sealed partial class Board
{
    private const int RoomForNewObjects = 6;
    private const int RoomForHarvests = 4;
    private const string LevelIsDyingParticles = "ParticleRoot_LevelIsDying";

    private int _initialHealedCellCount;

    /// <summary>Every cell, in the order in which they were made.</summary>
    public List<Cell> AllCells { get; } = [];

    /// <summary>Cells without fog that aren't dead.</summary>
    public List<Cell> LivingCells { get; } = [];

    /// <summary>Cells on which nothing stands.</summary>
    public List<Cell> EmptyCells { get; } = [];

    /// <summary>
    /// Room for new items. A cell leaves when it dies, and a healed one comes back only if nothing
    /// stands on it.
    /// </summary>
    public List<Cell> EmptyLivingCells { get; } = [];

    /// <summary>Dead cells without fog.</summary>
    public List<Cell> DeadCells { get; } = [];

    /// <summary>The outermost cells of the land.</summary>
    public List<Cell> OutterRingCells { get; } = [];

    public List<Cell> OutterRingDeadCells { get; } = [];

    public bool HasDeadCells => DeadCells.Count > 0;

    /// <summary>
    /// With 5 free living cells there is no room for new objects (5 &lt; 6), but harvesting still
    /// goes on (5 &lt; 4 is false).
    /// </summary>
    public bool BoardTooFullForBeingToMakeNewObjects => EmptyLivingCells.Count < RoomForNewObjects;

    public bool BoardTooFullForBeingToHarvest => EmptyLivingCells.Count < RoomForHarvests;

    /// <summary>Adds the dead-land component to a cell; its level is set separately.</summary>
    public Component_FilledWithDeath? AddDeathComponentToCell(Cell? cell)
    {
        if (!cell.Exists() || !cell.Object.Exists())
            return null;
        var death = cell.GetOrAddDeathComponent();
        // Dead land under fog gets its component but isn't listed here, so HasDeadCells and
        // GetAllDeathValue pass over it.
        if (!m_fogMap!.FoggedAt(cell.m_xIndex, cell.m_yIndex))
        {
            AddOnce(DeadCells, cell);
            if (cell.IsOutterRingCell)
                AddOnce(OutterRingDeadCells, cell);
        }
        // EmptyCells is left alone, because a dead cell with nothing on it still counts as empty.
        EmptyLivingCells.Remove(cell);
        LivingCells.Remove(cell);
        return death;
    }

    /// <summary>No dead land is left, and what still lies under fog is land to be bought.</summary>
    public bool IsAllLandHealed_ExcludingFoggedPremium()
    {
        if (HasDeadCells)
            return false;
        // Any other kind of fog area that remains means "not healed", whether or not dead land
        // lies under it.
        foreach (var area in m_fogMap!.FogAreas.Values)
            if (!area.IsAnyPremiumType())
                return false;
        return true;
    }

    /// <summary>The healing that all dead land still needs.</summary>
    public float GetAllDeathValue()
    {
        float sum = 0;
        foreach (var cell in DeadCells)
            sum += cell.DeathComponent?.HP_Target ?? 0;
        return sum;
    }

    /// <summary>
    /// The key holds the current number of living cells, so each count at or below the limit has
    /// its own loop of particles. Call this after the dying cell has left LivingCells.
    /// </summary>
    public void TryAddLevelDyingVFX()
    {
        if (LivingCells.Count <= k_tilesLeftAtWhichToAddLevelDyingVFX)
            ParticleManager.AddLoopedParticlesAt(LevelIsDyingParticles, CentralParticleLocator, "levelDyingParticles" + LivingCells.Count);
    }

    public void TryRemoveLevelDyingVFX()
    {
        if (LivingCells.Count <= k_tilesLeftAtWhichToAddLevelDyingVFX)
            ParticleManager.RemoveLoopedParticlesFrom(LevelIsDyingParticles, "levelDyingParticles" + LivingCells.Count, showErrors: false);
    }

    /// <summary>
    /// The three counts can overlap: a fogged place with ground adds one to the fogged count and
    /// one to the unhealed count. Fogged places without ground count only as fogged, and open
    /// places without a cell don't count at all.
    /// </summary>
    public void SetLandHealthStats(out int unhealedCellCount, out int healedCellCount, out int foggedCellCount)
    {
        unhealedCellCount = healedCellCount = foggedCellCount = 0;
        for (int x = 0; x < m_widthInCells; x++)
        for (int y = 0; y < m_heightInCells; y++)
        {
            if (m_fogMap!.FoggedAt(x, y))
            {
                foggedCellCount++;
                if (m_mapData!.Ground[x][y] is not null)
                    unhealedCellCount++;
            }
            else if (m_cells[x][y] is { } cell)
            {
                if (cell.Dead)
                    unhealedCellCount++;
                else
                    healedCellCount++;
            }
        }
    }

    public int GetHealedCellCount()
    {
        SetLandHealthStats(out _, out int healed, out _);
        return healed;
    }

    /// <summary>The item on the cell with these indexes.</summary>
    public DrawnObject? isOccupyCell(int xCell, int yCell) => IsOnGrid(xCell, yCell) ? m_cells[xCell][yCell]?.m_occupant.OrNone() : null;

    internal static void AddOnce(List<Cell> list, Cell cell)
    {
        if (!list.Contains(cell))
            list.Add(cell);
    }

    /// <summary>
    /// Looks straight inwards from every place along the four edges and takes the first cell met.
    /// The loops share out the corners, so that each corner is the start of just one look.
    /// </summary>
    private void FindOutterRing()
    {
        int right = m_widthInCells - 1;
        int top = m_heightInCells - 1;
        for (int x = 0; x < right; x++)
            if (GetFirstCellInLine(x, top, 0, -1) is { } cell)
                OutterRingCells.Add(cell);
        for (int y = top; y > 0; y--)
            Add(right, y, -1, 0);
        for (int x = right; x > 0; x--)
            Add(x, 0, 0, 1);
        for (int y = 0; y < top; y++)
            Add(0, y, 1, 0);
        foreach (var cell in OutterRingCells)
        {
            cell.IsOutterRingCell = true;
            // The map's and the save's dead land was made before the ring was known, so it is
            // listed here. Later deaths are listed by AddDeathComponentToCell, which goes by
            // IsOutterRingCell.
            if (cell.Dead)
                AddOnce(OutterRingDeadCells, cell);
        }

        void Add(int x, int y, int xDelta, int yDelta)
        {
            // A cell right on the edge is taken without searching the list. One found further in
            // may have been met from another side already.
            if (GetFirstCellInLine(x, y, xDelta, yDelta) is { } cell && (cell == m_cells[x][y] || !OutterRingCells.Contains(cell)))
                OutterRingCells.Add(cell);
        }
    }

    /// <summary>The first cell that one meets going straight in from a place on the grid.</summary>
    private Cell? GetFirstCellInLine(int x, int y, int xDelta, int yDelta)
    {
        // Exactly one step along one axis is allowed. With both deltas at 0 the loop below would
        // never leave an empty place.
        if (Math.Abs(xDelta) + Math.Abs(yDelta) != 1)
            return null;
        if (!IsOnGrid(x, y))
        {
            GuiManager.ErrorMessage("The starting cell index given to GetFirstCellInLine() was out of bounds. This should never happen.");
            return null;
        }
        for (; IsOnGrid(x, y); x += xDelta, y += yDelta)
            if (m_cells[x][y] is { } cell)
                return cell;
        return null;
    }
}
