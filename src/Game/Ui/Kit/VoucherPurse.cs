namespace Zuvivi.Ui;

/// <summary>The vouchers that the player has. It stands in a panel's upper right corner while a price in vouchers shows there.</summary>
public sealed class VoucherPurse : Component
{
    [Names(ContentKind.Template)]
    private const string Template = "Voucher_Purse";

    // Left of the close button of panels that fill the screen.
    private static readonly Vector2 fromCorner = new(226, 46);

    private readonly HashSet<SpriteWidget> signs = [];
    private int shownSecond = -1;

    [Authored]
    private Label amount { get; set; } = null!;

    /// <summary>Has the panel around a price show the purse, for as long as the price has the picture of a voucher.</summary>
    public static void ShowWith(SpriteWidget sign)
    {
        if (
            sign.SpriteName != KitPrice.VoucherIcon
            || sign.Object.GetAbove<PopupUIBase>() is not { } panel
            || NorvikSdk.GetVouchers() is null
        )
            return;
        var purse = panel.Object.Children.FirstOrDefault(static child => child.Name == Template)?.Get<VoucherPurse>();
        if (purse is null)
        {
            var made = Resources.Load<SceneObject>(Template)!.Copy(panel.Object);
            made.Name = Template;
            made.SetLayerOfTree(panel.Object.Layer);
            purse = made.Get<VoucherPurse>()!;
        }
        purse.signs.Add(sign);
        purse.Refresh();
    }

    /// <summary>Tells where vouchers come from.</summary>
    [Authored]
    public void Explain() => Toast.ShowTip("Services/Buy/Vouchers", InfoTextColorID.Green, TextTypeID.LocKey);

    protected override void OnFrame() => Refresh();

    private void Refresh()
    {
        bool isShown = signs.Any(static sign =>
            sign.Exists() && sign is { SpriteName: KitPrice.VoucherIcon, Object.ActiveInHierarchy: true }
        );
        Object.LocalScale = isShown ? Vector3.One : Vector3.Zero;
        if (!isShown || UIManager.Instance is not { } screen)
            return;
        Object.LocalPosition = new Vector3(screen.PanelWidth / 2 - fromCorner.X, screen.PanelHeight / 2 - fromCorner.Y, 0);
        if (shownSecond == (int)Session.Clock.UnscaledTime)
            return;
        shownSecond = (int)Session.Clock.UnscaledTime;
        amount.Text = NorvikSdk.GetVouchers()?.ToThousandthString() ?? "";
    }
}
