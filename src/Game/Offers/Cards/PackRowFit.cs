namespace Zuvivi.Offers;

/// <summary>Makes a row of cells smaller when it holds more than its width has room for.</summary>
public sealed class PackRowFit : Component
{
    [Authored]
    private float width { get; set; }

    /// <summary>The scale of a row with room to spare.</summary>
    [Authored]
    private float largestScale { get; set; } = 1;

    public void Fit(int cells)
    {
        var grid = Object.Get<Grid>()!;
        int columns = grid.ItemsPerLine > 0 ? Math.Min(cells, grid.ItemsPerLine) : cells;
        float scale = Math.Min(largestScale, width / (Math.Max(columns, 1) * grid.CellWidth));
        Object.LocalScale = new Vector3(scale, scale, 1);
    }
}
