namespace Zuvivi.Shop;

/// <summary>A card of a pushed pack: its rewards and its price. No panel shows it.</summary>
public sealed class UI_PushPack_CardItem : UIBase
{
    [Authored]
    private KitCard card { get; set; } = null!;

    [Authored]
    private PackContents slots { get; set; } = null!;

    public void SetCardItem(bool isBought, List<GiftReward> rewards, Action buy)
    {
        slots.Show(rewards);
        card.Price.Button.SetClick(buy);
        card.Price.Button.SetInteractable(!isBought);
    }

    public void SetCardCost(string cost, string title)
    {
        card.Price.Show(KitPrice.VoucherIcon, cost);
        card.SetTexts(title);
    }
}
