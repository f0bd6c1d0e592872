/*
 * Shows one nest and switches it in or out of the selection given to SetItemInfo. The entry stores
 * no ticked state: hasSelected asks the shop system at each read, so the tick follows the
 * selection itself.
 */
using static Zuvivi.Offers.AutoChooseShopSystem;

namespace Zuvivi.Offers;

/// <summary>A nest in the market's catalogue, ticked while it is selected.</summary>
public sealed class UI_AutoChooseShop_ChooseItem : Component
{
    private ShopPopupUIType shopPopupUIType;
    private string itemId = "";

    [Authored]
    private KitCell cell { get; set; } = null!;

    [Authored]
    private Label nameLabel { get; set; } = null!;

    [Authored]
    private SceneObject selectContainer { get; set; } = null!;

    private bool hasSelected => JustifyItemSelected(AutoChooseShopSystem.Instance.SelectionOf(shopPopupUIType), itemId);

    public void SetItemInfo(ShopPopupUIType type, string item)
    {
        (shopPopupUIType, itemId) = (type, item);
        var definition = MatchObjectDefinition.GetDefinition(item);
        // An id without a definition hides the entry. Entries are reused, so a known id has to
        // switch it on again.
        Object.SetActive(definition is not null);
        if (definition is null)
            return;
        cell.Show(item, 0);
        cell.SetClick(ClickItem);
        nameLabel.Text = definition.Name;
        selectContainer.SetActive(hasSelected);
    }

    public void ClickItem()
    {
        // The new count is 0 for a selected nest and 1 for any other. The result isn't needed,
        // because the tick is read again from the selection: after a refusal it stays as it was.
        AutoChooseShopSystem.Instance.TryChangeSellectItem(shopPopupUIType, itemId, hasSelected ? 0 : 1);
        selectContainer.SetActive(hasSelected);
    }
}
