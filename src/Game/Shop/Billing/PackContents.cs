namespace Zuvivi.Shop;

/// <summary>What a pack holds, in the cells that are this object's children. A cell may have a label "Name".</summary>
public sealed class PackContents : Component
{
    /// <summary>Fills the cells in order, passing over unknown items, and hides the rest.</summary>
    /// <param name="smallestAmountShown">Lower amounts leave their label empty.</param>
    /// <returns>The number of cells filled.</returns>
    public int Show(List<GiftReward> rewards, int smallestAmountShown = 1)
    {
        var known = rewards.FindAll(reward => ItemOf(reward) is not null);
        var cells = Object.Children;
        for (int i = 0; i < cells.Count; i++)
        {
            cells[i].SetActive(i < known.Count);
            if (i >= known.Count)
                continue;
            var (name, num) = (known[i].name!, known[i].num);
            cells[i].Get<KitCell>()!.Show(name, num < smallestAmountShown ? 0 : num);
            cells[i].Find("Name")?.Get<Label>()!.Text = UIUtil.GetCurrencyNameOrTemplateName(name, ItemOf(known[i]));
        }
        Object.Get<Grid>()?.Reposition();
        return Math.Min(known.Count, cells.Count);
    }

    private static MatchObjectDefinition? ItemOf(GiftReward reward) => MatchObjectDefinition.GetDefinition(UIUtil.GetGiftRewardShowTemplateName(reward.name));
}
