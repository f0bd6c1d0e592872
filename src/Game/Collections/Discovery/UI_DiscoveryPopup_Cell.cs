/*
 * Fills one section of the popup and works out the height by which the panel places the next.
 * SetInfo chooses between cards, a tip and nothing at all, then GetCellHeight returns what it
 * computed.
 */
namespace Zuvivi.Collections;

/// <summary>A section of the source popup: a title over a grid of cards, or over a tip.</summary>
public sealed class UI_DiscoveryPopup_Cell : UIBase
{
    [Names(ContentKind.Template)]
    private const string Card = "Discovery/UI_DiscoveryPopup_EnumCard";
    private const int LineHeight = 180;
    private const int LeastAreaHeight = 200;
    private const int TitleHeight = 100;

    /// <summary>
    /// Cards stay here between fillings; more are spawned only when a section has more names than
    /// before.
    /// </summary>
    private readonly List<UI_DiscoveryPopup_EnumCard> items = [];
    private float totalHeight;

    [Authored]
    private Label titleLabel { get; set; } = null!;

    [Authored]
    private Widget downArea { get; set; } = null!;

    [Authored]
    private Grid enumGrid { get; set; } = null!;

    [Authored]
    private Label tip { get; set; } = null!;

    public float GetCellHeight() => totalHeight;

    public void SetInfo(UI_DiscoveryPopup_CellData data)
    {
        string[] names = data.itemNames ?? [];
        bool hasTip = names.Length == 0 && data.specialTip.Length > 0;
        Object.SetActive(names.Length > 0 || hasTip);
        titleLabel.Text = data.title;
        tip.Object.SetActive(hasTip);
        tip.Text = hasTip ? LocalizedText.Get(data.specialTip) : "";

        // The division drops the remainder: with four cards to a line, three names give 200 and
        // five give 180 + 200 = 380.
        int height = names.Length / enumGrid.ItemsPerLine * LineHeight + LeastAreaHeight;
        totalHeight = names.Length > 0 ? height + TitleHeight : 0;
        downArea.Object.SetActive(names.Length > 0);
        downArea.Size = downArea.Size with { Y = height };
        // The area's position is half the total height down, so 200 plus the title's 100 gives
        // -150.
        downArea.Object.LocalPosition = new Vector3(0, -(TitleHeight + height) / 2, 0);

        while (items.Count < names.Length)
            items.Add(UIPoolManager.Instance!.Spawn(Card, enumGrid.Object)!.Get<UI_DiscoveryPopup_EnumCard>()!);
        for (int i = 0; i < items.Count; i++)
        {
            // Surplus cards are hidden and given an empty name, which drops their old item and
            // link.
            items[i].Object.SetActive(i < names.Length);
            items[i].SetInfo(i < names.Length ? names[i] : "", data.extraAction);
        }
        enumGrid.Reposition();
    }
}
