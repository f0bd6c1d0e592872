namespace Zuvivi.Shop;

/// <summary>One good on the timed shop's HUD icon: its picture tells about it, its price buys it.</summary>
public sealed class Icon_TimedShop_Slot : Component
{
    [Authored]
    private Component_DrawnObjectIcon icon { get; set; } = null!;

    [Authored]
    private SceneObject buy { get; set; } = null!;

    [Authored]
    private SpriteWidget currency { get; set; } = null!;

    [Authored]
    private Label price { get; set; } = null!;

    [Authored]
    private SceneObject soldOut { get; set; } = null!;

    public void Show(TimedShopMenu_ItemDefinition? offer, bool showsPrice, Action onBuy)
    {
        buy.SetActive(showsPrice && offer is { ObjectDef: not null, HasSalesLeft: true });
        soldOut.SetActive(offer is { HasSalesLeft: false });
        if (offer?.ObjectDef is null)
        {
            icon.DestroyDrawnObject();
            return;
        }
        DrawnObject.CreateIcon_ForUI(offer.TemplateName, icon, anchorToBottomOfBounds: false);
        currency.SpriteName = KitPrice.PictureOf(offer.CurrencyType);
        price.Text = offer.GetCurrentCost().ToThousandthString();
        buy.OnClick(onBuy);
    }

    [Authored]
    public void ShowItemInfo()
    {
        if (icon.DrawnObj?.Definition is { } item)
            UIUtil.ShowDrawnObjectInfoWindow(item);
    }
}
