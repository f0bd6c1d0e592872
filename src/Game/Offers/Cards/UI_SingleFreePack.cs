/*
 * Holds a free pack and reports clicks on its button to the callback of its panel. SetPackInfo has
 * to come before OnShowBegin, which draws the rewards of the stored pack.
 */
namespace Zuvivi.Offers;

/// <summary>A free pack on a card, whose button is locked until its panel unlocks it.</summary>
public sealed class UI_SingleFreePack : Component
{
    [Authored]
    private PackContents singleItems { get; set; } = null!;

    [Authored]
    private KitButton buyBtn { get; set; } = null!;

    [Authored]
    private SceneObject lockIcon { get; set; } = null!;

    public PremiumCurrencyPackDefinition? packDef { get; private set; }

    public void SetPackInfo(PremiumCurrencyPackDefinition pack, Action<UI_SingleFreePack>? onClickBuyBtn, bool canReceive)
    {
        packDef = pack;
        buyBtn.SetClick(() => onClickBuyBtn?.Invoke(this));
        SetBuyBtnUI(canReceive);
    }

    /// <summary>
    /// Switches the lock icon alone. The click handler stays in place, and the callback receives
    /// this card in either state.
    /// </summary>
    public void SetBuyBtnUI(bool canGetFreePack) => lockIcon.SetActive(!canGetFreePack);

    public void SetUI(PremiumCurrencyPackDefinition? pack) => singleItems.ShowGemsFirst(pack);

    public void OnShowBegin()
    {
        SetUI(packDef);
        buyBtn.SetText(LocalizedText.Get("UI/Btn/Free"));
    }
}
