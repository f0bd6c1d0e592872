namespace Zuvivi.Ui;

/// <summary>A button with a price. The amount is red for as long as the player can't pay it.</summary>
public sealed class KitPrice : Component
{
    public const string VoucherIcon = "icon_voucher";

    private CurrencyID currency;
    private int amount;
    private bool isTooDear;

    [Authored]
    public KitButton Button { get; private set; } = null!;

    [Authored]
    private Label label { get; set; } = null!;

    [Authored]
    private SpriteWidget icon { get; set; } = null!;

    [Authored]
    private SceneObject before { get; set; } = null!;

    [Authored]
    private Label beforeLabel { get; set; } = null!;

    public static string PictureOf(CurrencyID currency) =>
        currency switch
        {
            CurrencyID.Emblems => "icon_coin",
            CurrencyID.Stone => "icon_brick",
            CurrencyID.Premium => "icon_gem",
            CurrencyID.Energy => "icon_energy",
            CurrencyID.Life => "icon_life",
            _ => throw new ArgumentOutOfRangeException(nameof(currency), currency, "The currency has no icon; pass a picture instead."),
        };

    /// <param name="amountBefore">The price before a sale; shown struck through when it is higher.</param>
    public void Show(CurrencyID currency, int amount, int amountBefore = 0)
    {
        bool tooDear = !Currencies.CanAfford(currency, amount);
        Show(PictureOf(currency), amount.ToThousandthString(), amountBefore > amount ? amountBefore.ToThousandthString() : "", tooDear);
        (this.currency, this.amount) = (currency, amount);
    }

    /// <summary>A price in anything else: vouchers, an event's currency.</summary>
    public void Show(string picture, string price, string priceBefore = "", bool tooDear = false)
    {
        currency = CurrencyID.NONE;
        icon.SpriteName = picture;
        label.Text = price;
        beforeLabel.Text = priceBefore;
        before.SetActive(priceBefore.Length > 0);
        ShowTooDear(tooDear);
        VoucherPurse.ShowWith(icon);
    }

    // When the price is filled, it may not stand in its panel yet.
    protected override void OnEnabled() => VoucherPurse.ShowWith(icon);

    protected override void OnFrame()
    {
        if (currency != CurrencyID.NONE && Currencies.CanAfford(currency, amount) == isTooDear)
            ShowTooDear(!isTooDear);
    }

    private void ShowTooDear(bool tooDear)
    {
        isTooDear = tooDear;
        (label.Color, label.EffectColor) = tooDear
            ? (Currencies.Color_CurrencyTextUnaffordable, Color.White)
            : (Color.White, Button.Outline);
    }
}
