namespace Zuvivi.Hud;

/// <summary>
/// Lays out a grid of HUD icons whenever one comes or goes, fits the rail behind them, and scales the grid down when
/// it overflows. The grid's pivot is the corner that it grows from.
/// </summary>
public sealed class HudRail : Component
{
    private const float Margin = 6;
    private const float OverflowScale = 0.8f;

    private Grid grid = null!;
    private int itemsPerLine;
    private int seenIcons;
    private bool overflows;

    /// <summary>Lines that fit at full size; 0 for a grid that never overflows.</summary>
    [Authored]
    public int MostLines { get; set; }

    /// <summary>Above 0, the first child takes a whole row of this height.</summary>
    [Authored]
    public float HeaderHeight { get; set; }

    /// <summary>Icons that keep their places among each other whichever shows first, by name; "*" stands for all others.</summary>
    [Authored]
    public string Order { get; set; } = "";

    protected override void OnCreated()
    {
        grid = Get<Grid>()!;
        itemsPerLine = grid.ItemsPerLine;
        grid.Repositioned = Fit;
        if (Order.Length > 0)
        {
            string[] names = Order.Split(',');
            int others = Array.IndexOf(names, "*");
            grid.Order = (a, b) => PlaceOf(a).CompareTo(PlaceOf(b));

            int PlaceOf(SceneObject icon) => Array.IndexOf(names, icon.Name) is >= 0 and var place ? place : others;
        }
        if (HeaderHeight > 0)
            grid.Placed = PlaceBelowHeader;
        Fit();
    }

    protected override void OnFrame()
    {
        if (ActiveIconsHash() != seenIcons)
            grid.Reposition();
    }

    private int ActiveIconsHash()
    {
        var hash = new HashCode();
        var children = Object.Children;
        for (int i = 0; i < children.Count; i++)
            if (children[i].Active)
                hash.Add(children[i]);
        return hash.ToHashCode();
    }

    private Vector3 PlaceBelowHeader(int index, Vector3 cell)
    {
        if (index == 0)
            return new Vector3(itemsPerLine * grid.CellWidth / 2, -HeaderHeight / 2, 0);
        var (row, column) = Math.DivRem(index - 1, itemsPerLine);
        return new Vector3((column + 0.5f) * grid.CellWidth, -HeaderHeight - (row + 0.5f) * grid.CellHeight, 0);
    }

    private void Fit()
    {
        int count = grid.Items.Count;
        overflows = MostLines > 0 && count > MostLines * itemsPerLine;
        int line = overflows ? itemsPerLine + 1 : EvenLine(count);
        if (grid.ItemsPerLine != line)
        {
            grid.ItemsPerLine = line;
            grid.Reposition();
            return;
        }
        int icons = ActiveIconsHash();
        if (icons == seenIcons)
            return;
        seenIcons = icons;
        Rescale();
        // The rail is optional: square buttons stand without one.
        if (Get<SpriteWidget>() is { } rail)
            FitRail(rail, count, line > 0 ? line : Math.Max(count, 1));
    }

    private void Rescale()
    {
        float scale = overflows ? OverflowScale : 1;
        Object.LocalScale = new Vector3(scale, scale, 1);
        // Their letters can't be smaller.
        float countdownScale = overflows ? 1 / OverflowScale : 1;
        foreach (var icon in Object.Children)
        foreach (string name in (ReadOnlySpan<string>)["CountDown", "Notice"])
            if (icon.Find(name) is { } countdown)
                countdown.LocalScale = new Vector3(countdownScale, countdownScale, 1);
    }

    // Six icons stand as three and three: as five and one they would leave most of the rail empty.
    private int EvenLine(int count)
    {
        if (MostLines == 0 || Order.Length > 0 || count <= itemsPerLine)
            return itemsPerLine;
        int lines = (count + itemsPerLine - 1) / itemsPerLine;
        return (count + lines - 1) / lines;
    }

    private void FitRail(SpriteWidget rail, int count, int line)
    {
        rail.Enabled = count > 0;
        bool hasHeader = HeaderHeight > 0;
        int lines = ((hasHeader ? count - 1 : count) + line - 1) / line;
        int longest = hasHeader ? line : Math.Min(line, count);
        var cells = grid.FillsColumns ? new Vector2(lines, longest) : new Vector2(longest, lines);
        var size = cells * new Vector2(Math.Abs(grid.CellWidth), grid.CellHeight) + new Vector2(2 * Margin, 2 * Margin + HeaderHeight);
        rail.Size = size;
        rail.Pivot = new Vector2(grid.CellWidth < 0 ? 1 - Margin / size.X : Margin / size.X, 1 - Margin / size.Y);
    }
}
