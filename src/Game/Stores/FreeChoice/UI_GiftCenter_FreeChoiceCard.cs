namespace Zuvivi.Stores;

/// <summary>A slot of the free-choice store: its gems, the player's choice, and the button for the next step.</summary>
public sealed class UI_GiftCenter_FreeChoiceCard : Component
{
    private static readonly int[] gemPiles = [100, 250, 600, 2000, 4500];

    private int slot;

    [Authored]
    private Label nameLabel { get; set; } = null!;

    [Authored]
    private PackWorthBadge worth { get; set; } = null!;

    [Authored]
    private Label tipLabel { get; set; } = null!;

    [Authored]
    private KitIcon gemIcon { get; set; } = null!;

    [Authored]
    private Label gemLabel { get; set; } = null!;

    [Authored]
    private Grid itemGrid { get; set; } = null!;

    [Authored]
    private KitButton reSelectBtn { get; set; } = null!;

    [Authored]
    private KitButton selectBtn { get; set; } = null!;

    [Authored]
    private PackPriceButton buyBtn { get; set; } = null!;

    [Authored]
    private Label remainLabel { get; set; } = null!;

    private static FreeChoiceStoreMgr Store => FreeChoiceStoreMgr.Instance;

    public void SetInfo(int index, FreeChoiceStoreCardData card)
    {
        slot = index;
        nameLabel.Text = string.Format(LocalizedText.Get("Script/FreeChoiceStore_1"), (slot + 1).ToThousandthString());
        worth.Show(NumberText.Percent($"{card.worth}"));
        tipLabel.Text = LocalizedText.Get("Script/FreeChoiceStore_4");
        gemIcon.ShowReward(PremiumCurrencyPackDefinition.GetGemsTemplateName(gemPiles[slot]));
        gemLabel.Text = NumberText.Of($"x{card.gemAmount}");
        UI_GiftCenter_FreeChoiceCell.ShowChoice(itemGrid, Store.GetSelectItems(slot), card.itemAmount, _ => Select());
        SetBtnGrid(card, Store.GetSelectItems(slot).Count);
    }

    private void SetBtnGrid(FreeChoiceStoreCardData card, int chosen)
    {
        bool isOnSale = Store.IsOnSale(slot);
        bool isReady = isOnSale && chosen == card.itemAmount;
        reSelectBtn.Object.SetActive(isOnSale && chosen > 0);
        reSelectBtn.SetText(LocalizedText.Get("Script/FreeChoiceStore_3"));
        reSelectBtn.SetClick(ReSelect);
        tipLabel.Object.SetActive(isOnSale && chosen == 0);
        selectBtn.Object.SetActive(!isReady);
        selectBtn.SetText(LocalizedText.Get(isOnSale ? "Script/FreeChoiceStore_2" : "Script/FreeChoiceStore_7"));
        selectBtn.SetClick(Select);
        selectBtn.SetInteractable(isOnSale);
        buyBtn.Object.SetActive(isReady);
        buyBtn.Show(card.packDef);
        buyBtn.Button.SetClick(() => Store.Buy(slot));
        remainLabel.Text = isOnSale
            ? string.Format(
                LocalizedText.Get("Script/BlackFriday_1"),
                (card.limit - FreeChoiceStoreMgr.GetBuyTimes(slot)).ToThousandthString()
            )
            : "";
    }

    private void Select()
    {
        if (!Store.IsOnSale(slot))
            return;
        Store.CurSelectIndex = slot;
        UIManager.Instance!.OpenUIPanel("UIPanel_GiftCenter_FreeChoice", UILayer.Normal, ShowUIType.AddFirst, hideOpenUI: false);
    }

    private void ReSelect()
    {
        Store.ClearSelectItems(slot);
        Select();
    }
}
