namespace Zuvivi.Ui;

/// <summary>Fills a grid with rows that are made on demand and used again.</summary>
public static class GridRows
{
    /// <summary>Shows the first <paramref name="count"/> rows, hides the rest and lays the grid out.</summary>
    public static void Fill<T>(this Grid grid, List<T> rows, [Names(ContentKind.Template)] string template, int count, Action<T, int> show)
        where T : Component
    {
        while (rows.Count < count)
            rows.Add(UIPoolManager.Instance!.Spawn(template, grid.Object)!.Get<T>()!);
        foreach (var (i, row) in rows.Index())
        {
            row.Object.SetActive(i < count);
            if (i < count)
                show(row, i);
        }
        grid.Reposition();
    }
}
