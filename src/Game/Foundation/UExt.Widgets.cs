namespace Zuvivi.Foundation;

// Labels, widgets and layers.
public static partial class UExt
{
    public static void SetText(this Label? label, string str)
    {
        if (label.Exists())
            label.Text = str;
    }

    /// <summary>Sets the colour of the letters, or of their outline or shadow.</summary>
    public static void SetColor(this Label? label, bool effect, string colorTxt)
    {
        if (!label.Exists())
            return;
        if (effect)
            label.EffectColor = HtmlColor(colorTxt);
        else
            label.Color = HtmlColor(colorTxt);
    }

    /// <summary>Would fit a full-width widget beside a notch. A desktop's screen has none.</summary>
    public static void ResizeUIWidgetForSpecialScreen(Widget? widget, MyDirection dir) { }
}
