namespace Zuvivi.Collections;

/// <summary>A scrolling grid on a page of the book. Its cells are made when first needed, and used again.</summary>
public sealed class BookList : Component
{
    private readonly List<BookCell> cells = [];
    private int count;

    [Authored]
    private Grid grid { get; set; } = null!;

    public int ItemsPerLine => grid.ItemsPerLine;

    private ScrollView view => Object.Get<ScrollView>()!;

    public IEnumerable<T> Shown<T>()
        where T : BookCell => cells.Take(count).Cast<T>();

    /// <param name="fill">Gets each cell with its index.</param>
    public void Fill<T>([Names(ContentKind.Template)] string template, int entries, Action<T, int> fill)
        where T : BookCell
    {
        Clear();
        while (cells.Count < entries)
            cells.Add(UIPoolManager.Instance!.Spawn(template, grid.Object, false)!.Get<T>()!);
        for (count = 0; count < entries; count++)
        {
            cells[count].Object.SetActive(true);
            fill((T)cells[count], count);
        }
        grid.Reposition();
        view.ResetPosition();
        view.Panel.ClipMoved = _ => Cull();
        Cull();
    }

    public void Clear()
    {
        foreach (var cell in cells)
        {
            cell.SetInView(false);
            cell.Object.SetActive(false);
        }
        count = 0;
    }

    /// <summary>Scrolls until a cell can be seen whole.</summary>
    public void SpringTo(BookCell cell, float strength)
    {
        int lastLine = (count - 1) / ItemsPerLine;
        if ((lastLine + 1) * grid.CellHeight > view.Panel.ClipRegion.W)
            UIUtil.ScrollViewMoveToValueWithSpring(view, -1, (float)(cells.IndexOf(cell) / ItemsPerLine) / lastLine, strength);
    }

    private void Cull()
    {
        var clip = view.Panel.ClipRegion;
        for (int i = 0; i < count; i++)
        {
            float y = grid.Object.LocalPosition.Y + cells[i].Object.LocalPosition.Y;
            cells[i].SetInView(MathF.Abs(y - clip.Y) < (clip.W + grid.CellHeight) / 2);
        }
    }
}
