namespace Zuvivi.Ui;

/// <summary>What all buy buttons have in common.</summary>
internal static class BuyButtonLook
{
    /// <summary>A price that can't be paid is red and has no edge.</summary>
    public static void SetPrice(this Label? label, string text, bool hasOutline, bool canOffer)
    {
        if (!label.Exists())
            return;
        label.Text = text;
        label.Color = canOffer ? Color.White : Currencies.Color_CurrencyTextUnaffordable;
        label.Effect = hasOutline && canOffer ? TextEffect.Outline : TextEffect.None;
    }
}
