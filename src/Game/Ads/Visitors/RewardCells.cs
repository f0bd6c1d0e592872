namespace Zuvivi.Ads;

/// <summary>Fills the row of cells in which an offer shows its rewards.</summary>
internal static class RewardCells
{
    /// <summary>Shows the rewards in order, centred on the cells' parent, and hides the cells that are left over.</summary>
    public static void Show(
        this KitCell[] cells,
        IReadOnlyList<RewardItem> rewards,
        float spacing,
        KitCellState state = KitCellState.ToCome
    )
    {
        int count = Math.Min(cells.Length, rewards.Count);
        for (int i = 0; i < cells.Length; i++)
        {
            cells[i].Object.SetActive(i < count);
            if (i >= count)
                continue;
            cells[i].Object.LocalPosition = new Vector3((i - (count - 1) / 2f) * spacing, 0, 0);
            cells[i].Show(rewards[i].TemplateName, rewards[i].Num, state);
        }
    }
}
