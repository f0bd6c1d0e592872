/*
 * Writes ready-made text into the badge's label and switches the whole badge object on or off.
 */
namespace Zuvivi.Ui;

/// <summary>The badge of a sale.</summary>
public sealed class UI_DiscountPanel : Component
{
    [Authored]
    private Label? _label_discount { get; set; }

    public void SetDiscount(string text) => _label_discount.SetText(text);

    public void SetEnable(bool enable) => Object.SetActive(enable);
}
