namespace Zuvivi.Offers;

/// <summary>A pack on a card: what it holds, and its price.</summary>
public sealed class UI_SinglePack : Component
{
    [Authored]
    private PackContents singleItems { get; set; } = null!;

    [Authored]
    private PackPriceButton buyBtn { get; set; } = null!;

    public PremiumCurrencyPackDefinition? packDef { get; private set; }

    /// <param name="onClickBuyBtn">None for a pack that can't be bought: its button is grey.</param>
    public void SetPackInfo(PremiumCurrencyPackDefinition pack, Action<UI_SinglePack>? onClickBuyBtn, bool isFree)
    {
        packDef = pack;
        if (isFree)
            buyBtn.Price.Show("icon_gift", LocalizedText.Get("Script/FreeExclamation"));
        else
            buyBtn.Show(pack);
        if (isFree || onClickBuyBtn is null)
            buyBtn.HidePoints();
        buyBtn.Button.SetClick(() => onClickBuyBtn?.Invoke(this));
        SetBuyBtnBG(onClickBuyBtn is not null);
    }

    public void SetUI(PremiumCurrencyPackDefinition? pack) => singleItems.ShowGemsFirst(pack);

    public void OnShowBegin() => SetUI(packDef);

    public void SetBuyBtnBG(bool canBuyThisPack) => buyBtn.Button.SetColor(canBuyThisPack ? KitButtonColor.Blue : KitButtonColor.Grey);
}
