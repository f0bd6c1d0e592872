namespace Zuvivi.Worlds;

/// <summary>What sets the cloud of one fog area apart from the others.</summary>
/// <param name="Tint">No neighbouring area has the same.</param>
/// <param name="PlaceFromFront">0 for the area nearest to the viewer.</param>
public readonly record struct FogLook(int Tint, int PlaceFromFront)
{
    private const int UsualTints = 5;

    /// <summary>The looks of a map's areas. They follow from the map alone, so they stay as they are when areas open.</summary>
    public static Dictionary<FogGroupID, FogLook> Of(MapData map)
    {
        var areas = (
            from x in Enumerable.Range(0, map.m_widthInCells)
            from y in Enumerable.Range(0, map.m_heightInCells)
            where GroupAt(x, y) != FogGroupID.NONE
            select (X: x, Y: y)
        ).ToLookup(cell => GroupAt(cell.X, cell.Y));
        var looks = new Dictionary<FogGroupID, FogLook>();
        foreach (var area in areas.OrderBy(area => area.Average(cell => Board.MapGridToWorld(cell.X, cell.Y).Y)))
        {
            var taken = (
                from cell in area
                from x in Enumerable.Range(cell.X - 1, 3)
                from y in Enumerable.Range(cell.Y - 1, 3)
                where looks.ContainsKey(GroupAt(x, y))
                select looks[GroupAt(x, y)].Tint
            ).ToHashSet();
            int tint = Enumerable.Range(looks.Count, UsualTints).Select(static i => i % UsualTints).FirstOrDefault(i => !taken.Contains(i));
            looks[area.Key] = new FogLook(tint, looks.Count);
        }
        return looks;

        FogGroupID GroupAt(int x, int y) =>
            (uint)x < (uint)map.m_widthInCells && (uint)y < (uint)map.m_heightInCells
                ? map.Fog[x][y]?.FogGroup ?? FogGroupID.NONE
                : FogGroupID.NONE;
    }
}
