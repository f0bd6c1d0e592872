namespace Zuvivi.Shop;

/// <summary>What a pack holds, in the cells that are this object's children. A cell may have the labels "Name" and "Level".</summary>
public sealed class PackContents : Component
{
    /// <summary>The cells are violet with turning rays, and gold for gems.</summary>
    [Authored]
    private bool isFestive { get; set; }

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
            cells[i].Find("Level")?.Get<Label>()!.Text = LevelOf(name);
            if (!isFestive)
                continue;
            cells[i].Find("Card")!.Get<SpriteWidget>()!.SpriteName = name == "gems" ? "kit_card_gold" : "kit_card_violet";
            cells[i].Find("Rays")!.SetActive(true);
        }
        Object.Get<Grid>()?.Reposition();
        Object.Get<PackRowFit>()?.Fit(Math.Min(known.Count, cells.Count));
        return Math.Min(known.Count, cells.Count);
    }

    /// <summary>A pack's gems in the first cell, then its other rewards.</summary>
    public void ShowGemsFirst(PremiumCurrencyPackDefinition? pack)
    {
        if (pack is not null)
            Show([.. PackUtil.WithGems([], pack.NumberOfGems), .. pack.Contents]);
    }

    private static string LevelOf(string name) =>
        MatchObjectDefinition.GetDefinition(name) is { HasVisibleLevel: true, IsEgg: false } item ? item.GetVisibleLevelText() : "";

    private static MatchObjectDefinition? ItemOf(GiftReward reward) =>
        MatchObjectDefinition.GetDefinition(UIUtil.GetGiftRewardShowTemplateName(reward.name));
}
