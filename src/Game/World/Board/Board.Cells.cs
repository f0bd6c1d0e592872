namespace Zuvivi.Worlds;

// Searches for cells and points.
public sealed partial class Board
{
    private const int TriesInSight = 200;
    private const int StepsForEachCell = 4;

    /// <summary>The cell under a point, or else the nearest one without fog.</summary>
    public Cell? GetCellNear(float nearWorldX, float nearWorldY)
    {
        var under = GetCell(nearWorldX, nearWorldY);
        if (under is { Fogged: false })
            return under;
        var point = new Vector2(nearWorldX, nearWorldY);
        Cell? best = null;
        float bestDistance = float.MaxValue;
        foreach (var column in m_cells)
        foreach (var cell in column)
        {
            if (cell is null || cell.Fogged)
                continue;
            float distance = Vector2.DistanceSquared(cell.Center, point);
            if (distance < bestDistance)
                (best, bestDistance) = (cell, distance);
        }
        return best ?? under;
    }

    /// <summary>The cells on the square ring so many steps around a cell, from its upper left corner clockwise.</summary>
    public List<Cell> GetCellRing(Cell center, int radius)
    {
        var ring = new List<Cell>();
        CollectCellRing(center, radius, ring);
        return ring;
    }

    /// <summary>The largest distance from a cell to the board's edge, which bounds every search.</summary>
    public int MaxCellCountToEdgeOfBoardFrom(Cell start) =>
        Math.Max(Math.Max(start.m_xIndex, m_widthInCells - start.m_xIndex), Math.Max(start.m_yIndex, m_heightInCells - start.m_yIndex));

    /// <param name="searchCellRadius">How far to look; negative for the whole board.</param>
    public Cell? GetEmptyCellNear(Vector2 nearPosition, int searchCellRadius, CellProximitySearchTypeID searchType, bool allowDeadCells)
    {
        if (GetCellNear(nearPosition.X, nearPosition.Y) is not { } center)
            return null;
        int last = searchCellRadius < 0 ? MaxCellCountToEdgeOfBoardFrom(center) : searchCellRadius;
        var found = new List<Cell>();
        for (int radius = 0; radius <= last; radius++)
        {
            int before = found.Count;
            CollectCellRing(center, radius, found);
            for (int i = found.Count - 1; i >= before; i--)
                if (found[i].Occupied || !allowDeadCells && found[i].DeathComponent is not null)
                    found.RemoveAt(i);
            if (found.Count == before)
                continue;
            if (searchType == CellProximitySearchTypeID.PreferCloser)
                break;
            if (searchType != CellProximitySearchTypeID.RandomFromAll)
            {
                GuiManager.ErrorMessage("In Board::GetEmptyCell(), encountered an unhandled search type: " + searchType);
                found.RemoveRange(before, found.Count - before);
            }
        }
        return Globals.RandomElement(found);
    }

    /// <summary>Any point on an empty cell near a place.</summary>
    public Vector2 GetEmptyWorldPointNear(
        Vector2 nearPosition,
        int searchCellRadius,
        CellProximitySearchTypeID searchType,
        bool allowDeadCells
    ) => PointOn(GetEmptyCellNear(nearPosition, searchCellRadius, searchType, allowDeadCells), nearPosition);

    /// <summary>Any point on a cell just so far from a place, whatever is on it.</summary>
    public Vector2 GetWorldPointNear(Vector2 nearPosition, int searchCellRadius) =>
        PointOn(
            GetCellNear(nearPosition.X, nearPosition.Y) is { } center ? Globals.RandomElement(GetCellRing(center, searchCellRadius)) : null,
            nearPosition
        );

    public Cell? GetRandomEmptyLivingCell() => Globals.RandomElement(EmptyLivingCells);

    /// <summary>A living cell; on a board without any, any cell.</summary>
    public Cell? GetRandomLivingCell(bool preferEmpty) =>
        (preferEmpty ? GetRandomEmptyLivingCell() : null) ?? Globals.RandomElement(LivingCells) ?? Globals.RandomElement(AllCells);

    public Vector2 GetRandomPointOnInternalGridJoint() =>
        MapGridToWorld(Globals.RandomInt(1, m_widthInCells - 1), Globals.RandomInt(1, m_heightInCells - 1));

    /// <summary>Open land lies all along the straight way between two points.</summary>
    public bool IsWayOpen(Vector2 from, Vector2 to)
    {
        Vector2 start = MapWorldToGrid(from);
        Vector2 way = MapWorldToGrid(to) - start;
        int steps = (int)(way.Length() * StepsForEachCell) + 1;
        for (int i = 0; i <= steps; i++)
        {
            var at = start + way * i / steps;
            if (!InBounds((int)MathF.Floor(at.X), (int)MathF.Floor(at.Y), alsoCheckForNullInternalCells: true))
                return false;
        }
        return true;
    }

    /// <summary>A grid joint somewhere about the living land: creatures stroll there.</summary>
    public Vector2 GetRandomPointByLivingCell()
    {
        if (LivingCells.Count == 0)
            return GetRandomPointOnInternalGridJoint();
        int minX = 1000;
        int minY = 1000;
        int maxX = 0;
        int maxY = 0;
        foreach (var cell in LivingCells)
        {
            (minX, maxX) = (Math.Min(minX, cell.m_xIndex), Math.Max(maxX, cell.m_xIndex));
            (minY, maxY) = (Math.Min(minY, cell.m_yIndex), Math.Max(maxY, cell.m_yIndex));
        }
        var size = HomeMap.Size;
        int x;
        int y;
        int tries = 0;
        do (x, y) = (
            Globals.RandomInt(minX, maxX + 2 < size.x ? maxX + 2 : maxX),
            Globals.RandomInt(minY, maxY + 2 < size.y ? maxY + 2 : maxY)
        );
        while (!IsInSight(x, y) && ++tries < TriesInSight);
        return MapGridToWorld(x, y);
    }

    // An elf anywhere else would walk on the sea or be hidden by the fog.
    private bool IsInSight(int x, int y)
    {
        if (m_fogMap is null)
            return true;
        for (int atX = x - 1; atX <= x; atX++)
        for (int atY = y - 1; atY <= y; atY++)
            if (!InBounds(atX, atY, alsoCheckForNullInternalCells: true))
                return false;
        return true;
    }

    /// <summary>Up to so many dead cells, the nearest first; null when no land is dead.</summary>
    public List<Cell>? GetDeadCellsClosestTo(Vector2 searchStart, int numToFind, DeadCellSearchID deadSearchType)
    {
        if (!HasDeadCells)
            return null;
        var left = new List<Cell>(DeadCells);
        var found = new List<Cell>();
        while (found.Count < numToFind)
        {
            Cell? best = null;
            float bestDistance = float.MaxValue;
            foreach (var cell in left)
            {
                if (cell.DeathComponent is not { } death || deadSearchType == DeadCellSearchID.NeedsHealing && !death.NeedsMoreHealing)
                    continue;
                float distance = Vector2.DistanceSquared(cell.Center, searchStart);
                if (distance < bestDistance)
                    (best, bestDistance) = (cell, distance);
            }
            if (best is null)
                break;
            found.Add(best);
            left.Remove(best);
        }
        return found;
    }

    /// <summary>Registers off-grid items with the cells under them, for the match search.</summary>
    public void UpdateOffGridMatchLocations(List<DrawnObject> objectsOfType)
    {
        var met = new HashSet<Cell>();
        foreach (var item in objectsOfType)
        {
            if (GetCell(item.X, item.Y) is not { Fogged: false } cell)
                continue;
            if (met.Add(cell))
                cell.ClearOffGridMatchObjects();
            cell.AddOffGridMatchObject(item);
        }
    }

    private void CollectCellRing(Cell center, int radius, List<Cell> ring)
    {
        int x = center.m_xIndex;
        int y = center.m_yIndex;
        if (radius < 1)
        {
            ring.Add(center);
            return;
        }
        foreach (var (atX, atY) in new Ring(x - radius, y - radius, x + radius, y + radius))
            if (InBounds(atX, atY, true))
                ring.Add(m_cells[atX][atY]!);
    }

    private Vector2 PointOn(Cell? cell, Vector2 otherwise)
    {
        if (cell is not null)
        {
            var bounds = cell.Renderer?.Bounds ?? new Bounds(cell.Position, Vector3.Zero);
            return new Vector2(Globals.Random(bounds.Min.X, bounds.Max.X), Globals.Random(bounds.Min.Y, bounds.Max.Y));
        }
        return InWideBounds_WorldSpace(new Vector3(otherwise, 0)) ? otherwise : GetRandomPointOnInternalGridJoint();
    }

    /// <summary>The places on the edge of a rectangle, each once: top, right, bottom, left, clockwise.</summary>
    private readonly struct Ring(int left, int bottom, int right, int top)
    {
        public IEnumerator<(int X, int Y)> GetEnumerator()
        {
            for (int x = left; x < right; x++)
                yield return (x, top);
            for (int y = top; y > bottom; y--)
                yield return (right, y);
            for (int x = right; x > left; x--)
                yield return (x, bottom);
            for (int y = bottom; y < top; y++)
                yield return (left, y);
        }
    }
}
