namespace Zuvivi.Worlds;

// Ways over open land, round fog and water.
public partial class Board
{
    private const int Unseen = -1;

    private static readonly (int X, int Y)[] fourSides = [(1, 0), (-1, 0), (0, 1), (0, -1)];

    /// <summary>Lists the turns of a short way between two points. There are none where the straight way is open, and none where no way leads.</summary>
    public void FindTurns(Vector2 from, Vector2 to, List<Vector2> turns)
    {
        turns.Clear();
        if (IsWayOpen(from, to) || OpenCellAt(from) is not { } start || OpenCellAt(to) is not { } goal || start == goal)
            return;

        // A flood from the goal; then the way from the start leads downhill.
        Span<short> comesFrom = stackalloc short[m_widthInCells * m_heightInCells];
        comesFrom.Fill(Unseen);
        var edge = new Queue<int>();
        comesFrom[goal] = (short)goal;
        edge.Enqueue(goal);
        while (comesFrom[start] == Unseen && edge.TryDequeue(out int cell))
        {
            foreach (var (x, y) in fourSides)
            {
                int nextX = cell % m_widthInCells + x;
                int nextY = cell / m_widthInCells + y;
                int next = nextY * m_widthInCells + nextX;
                if (!InBounds(nextX, nextY, alsoCheckForNullInternalCells: true) || comesFrom[next] != Unseen)
                    continue;
                comesFrom[next] = (short)cell;
                edge.Enqueue(next);
            }
        }
        if (comesFrom[start] == Unseen)
            return;

        // Only the turns are kept: from each, the next one is the last that can be seen.
        var (seenFrom, last) = (from, CenterOf(start));
        for (int cell = start; cell != goal; cell = comesFrom[cell])
        {
            var next = CenterOf(comesFrom[cell]);
            if (!IsWayOpen(seenFrom, next))
            {
                turns.Add(last);
                seenFrom = last;
            }
            last = next;
        }
        if (!IsWayOpen(seenFrom, to))
            turns.Add(last);
    }

    private Vector2 CenterOf(int cell) => MapGridToWorld(cell % m_widthInCells + 0.5f, cell / m_widthInCells + 0.5f);

    // Creatures stand beside what they work on, which may be just outside the open land.
    private int? OpenCellAt(Vector2 point)
    {
        var at = MapWorldToGrid(point);
        int x = (int)MathF.Floor(at.X);
        int y = (int)MathF.Floor(at.Y);
        if (InBounds(x, y, alsoCheckForNullInternalCells: true))
            return y * m_widthInCells + x;
        var (nearest, cell) = (float.PositiveInfinity, (int?)null);
        for (int sideX = x - 1; sideX <= x + 1; sideX++)
        {
            for (int sideY = y - 1; sideY <= y + 1; sideY++)
            {
                float distance = Vector2.DistanceSquared(at, new Vector2(sideX + 0.5f, sideY + 0.5f));
                if (distance < nearest && InBounds(sideX, sideY, alsoCheckForNullInternalCells: true))
                    (nearest, cell) = (distance, sideY * m_widthInCells + sideX);
            }
        }
        return cell;
    }
}
