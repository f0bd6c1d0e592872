namespace Zuvivi.Ui;

/// <summary>What all buy buttons have in common.</summary>
internal static class BuyButtonLook
{
    private static readonly Color greenEdge = Color.FromBytes(0x1d, 0x6b, 0x43);
    private static readonly Color redEdge = Color.FromBytes(0x8c, 0x1f, 0x3c);
    private static readonly Color blueEdge = Color.FromBytes(0x1c, 0x4f, 0x78);
    private static readonly Color goldEdge = Color.FromBytes(0x9a, 0x55, 0x12);

    /// <summary>An unaffordable price is red without an outline; others are outlined in the dark tone of their button.</summary>
    public static void SetPrice(this Label? label, string text, ColorType button, bool hasOutline, bool canOffer)
    {
        if (!label.Exists())
            return;
        label.Text = text;
        label.Color = canOffer ? Color.White : Currencies.Color_CurrencyTextUnaffordable;
        label.Effect = hasOutline && canOffer ? TextEffect.Outline : TextEffect.None;
        label.EffectColor = button switch
        {
            ColorType.red => redEdge,
            ColorType.blue => blueEdge,
            ColorType.yellow => goldEdge,
            _ => greenEdge,
        };
    }
}
