namespace Zuvivi.Collections;

/// <summary>A grid that can stack its lines upwards, or leave a gap for the album's spine in its first two lines of four.</summary>
public sealed class MyUIGrid : Grid
{
    private const float Gap = 200;

    public MyUIGrid() => Placed = Place;

    [Authored]
    public bool reverse { get; set; }

    [Authored]
    public bool repositionExtra { get; set; }

    private Vector3 Place(int index, Vector3 cell)
    {
        if (repositionExtra)
            return !FillsColumns && index is 2 or 3 or 6 or 7 ? cell with { X = cell.X + Gap } : cell;
        int line = reverse && ItemsPerLine > 0 ? index / ItemsPerLine : 0;
        return cell + 2 * line * (FillsColumns ? new Vector3(-CellWidth, 0, 0) : new Vector3(0, CellHeight, 0));
    }
}
