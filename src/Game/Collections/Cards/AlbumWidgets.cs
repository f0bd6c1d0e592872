namespace Zuvivi.Collections;

/// <summary>Fills the grids of the album's panels.</summary>
internal static class AlbumWidgets
{
    /// <summary>Shows the given number of widgets: existing ones by index, then new ones from the pool. The rest is hidden.</summary>
    public static void Fill<T>(List<T> widgets, string template, Grid grid, int count, Action<T, int> fill)
        where T : Component
    {
        while (widgets.Count < count)
            widgets.Add(UIPoolManager.Instance!.Spawn(template, grid.Object)!.Get<T>()!);
        for (int i = 0; i < widgets.Count; i++)
        {
            widgets[i].Object.SetActive(i < count);
            if (i < count)
                fill(widgets[i], i);
        }
        grid.Reposition();
    }
}
