/*
 * Shows one item of a pack, with its count spelled out in sprites: each character of a text such
 * as "x25" names the sprite for one child of numberGrid.
 */
using System.Globalization;

namespace Zuvivi.Seasonal;

/// <summary>An item of a pack, with its count in digit sprites.</summary>
public sealed class UI_H2024_PackItem : Component
{
    [Authored]
    private KitCell card { get; set; } = null!;

    /// <summary>Its children are the multiplication sign and the digits.</summary>
    [Authored]
    private Grid numberGrid { get; set; } = null!;

    public void SetInfo(GoodsData goods) => SetInfo(goods.goodsName!, goods.goodsCount);

    public void SetInfo(string name, int count)
    {
        card.Show(name, 0);
        card.SetAmount("");
        // A count of zero or less shows the item without a number.
        numberGrid.Object.SetActive(count > 0);
        if (count <= 0)
            return;
        string signs = "x" + count.ToString(CultureInfo.InvariantCulture);
        // New signs are copies of the first child, so the grid must start with at least one. A
        // count of 120 needs four; children left over from a longer count are hidden below.
        while (numberGrid.Object.Children.Count < signs.Length)
            numberGrid.Object.Children[0].Copy(numberGrid.Object);
        foreach (var (i, sign) in numberGrid.Object.Children.Index())
        {
            sign.SetActive(i < signs.Length);
            if (i < signs.Length)
                sign.Get<SpriteWidget>()!.SpriteName = "sp_num" + signs[i];
        }
        numberGrid.Reposition();
    }
}
