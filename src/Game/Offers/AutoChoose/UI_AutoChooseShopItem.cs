/*
 * Shows one kind of nest and its count, and passes the player's changes on to the shop system.
 * SetItemInfo fills the slot; the plus and minus buttons both go through Change, which redraws the
 * slot and reports to its owner only after the system has agreed. A slot without an item counts as
 * 0 and shows the button to the catalogue.
 */
using static Zuvivi.Offers.AutoChooseShopSystem;

namespace Zuvivi.Offers;

/// <summary>A slot of a selection: a kind of nest with buttons for its count, or a button that leads to the catalogue.</summary>
public sealed class UI_AutoChooseShopItem : Component
{
    private Action? refreshPriceCB;
    private ShopPopupUIType shopPopupUIType;
    private string itemId = "";
    private int count;

    [Authored]
    private KitCell cell { get; set; } = null!;

    [Authored]
    private SceneObject hasItemContainer { get; set; } = null!;

    [Authored]
    private SceneObject emptyAddContainer { get; set; } = null!;

    public void SetItemInfo(Action refreshPrice, ShopPopupUIType type, string? item, int amount)
    {
        (refreshPriceCB, shopPopupUIType, itemId) = (refreshPrice, type, item ?? "");
        SetBgStateAndCountLabel(itemId.Length > 0 ? amount : 0);
    }

    [Authored]
    public void ClickMinusBtn() => Change(-1);

    [Authored]
    public void ClickAddBtn() => Change(1);

    [Authored]
    public void ClickChooseItemBtn() => UIManager.Show(new UIPanelData_AutoChooseShop_ChooseItem(shopPopupUIType), UILayer.PopupNear);

    private void Change(int step)
    {
        // The system gets the new total, not the step: minus at a count of 1 asks for 0, and if
        // accepted the slot turns empty. An empty slot ignores both buttons, and a refusal leaves
        // count and price untouched.
        if (count < 1 || !AutoChooseShopSystem.Instance.TryChangeSellectItem(shopPopupUIType, itemId, count + step))
            return;
        SetBgStateAndCountLabel(count + step);
        refreshPriceCB?.Invoke();
    }

    private void SetBgStateAndCountLabel(int amount)
    {
        count = Math.Max(amount, 0);
        hasItemContainer.SetActive(count > 0);
        emptyAddContainer.SetActive(count == 0);
        if (count > 0)
            cell.Show(itemId, count);
    }
}
