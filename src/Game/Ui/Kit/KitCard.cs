namespace Zuvivi.Ui;

/// <summary>Goods on a card: picture, name, a few words and a price.</summary>
public sealed class KitCard : Component
{
    private Sprite? groundOnSale;

    [Authored]
    public KitIcon Icon { get; private set; } = null!;

    [Authored]
    public KitPrice Price { get; private set; } = null!;

    [Authored]
    private SpriteWidget ground { get; set; } = null!;

    [Authored]
    private Label nameLabel { get; set; } = null!;

    [Authored]
    private Label levelLabel { get; set; } = null!;

    [Authored]
    private Label textLabel { get; set; } = null!;

    [Authored]
    private Label leftLabel { get; set; } = null!;

    [Authored]
    private Label saleLabel { get; set; } = null!;

    [Authored]
    private Label soldOutLabel { get; set; } = null!;

    public void SetTexts(string name, string level = "", string text = "") =>
        (nameLabel.Text, levelLabel.Text, textLabel.Text) = (name, level, text);

    /// <summary>The flag that says how many are left; an empty text hides it.</summary>
    public void SetLeft(string text) => ShowBadge(leftLabel, text);

    /// <summary>The discount badge; an empty text hides it.</summary>
    public void SetSale(string text) => ShowBadge(saleLabel, text);

    /// <summary>Greys the card and shows a text in place of the price and the badges; an empty text puts it on sale again.</summary>
    public void SetSoldOut(string word)
    {
        bool isSoldOut = word.Length > 0;
        soldOutLabel.Text = word;
        Price.Object.SetActive(!isSoldOut);
        foreach (var badge in (ReadOnlySpan<Label>)[saleLabel, leftLabel])
            badge.Object.Parent!.SetActive(!isSoldOut && badge.Text.Length > 0);
        if (isSoldOut)
        {
            groundOnSale ??= ground.Sprite;
            ground.SpriteName = "kit_card_stone";
        }
        else if (groundOnSale is not null)
        {
            (ground.Sprite, groundOnSale) = (groundOnSale, null);
        }
    }

    [Authored]
    public void ShowItemInfo()
    {
        if (Icon.Item?.Definition is { } item)
            UIUtil.ShowDrawnObjectInfoWindow(item);
    }

    private static void ShowBadge(Label label, string text)
    {
        label.Text = text;
        label.Object.Parent!.SetActive(text.Length > 0);
    }
}
