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

    /// <summary>Fits a full-width widget to the safe area of a screen with a notch.</summary>
    public static void ResizeUIWidgetForSpecialScreen(Widget? widget, MyDirection dir)
    {
        if (!widget.Exists() || !UIManager.IsNeedResize() || UIManager.Instance?.CommonUIRoot is not { } root)
            return;
        float offset = UIManager.GetWidgetRectPixelOffset();
        float left = -root.Width / 2;
        if (dir == MyDirection.Left && offset > 0 || dir == MyDirection.Right && offset < 0)
            left += offset * root.PixelSize;
        widget.SetRect(left, -root.Height / 2, root.Width, root.Height);
    }
}
