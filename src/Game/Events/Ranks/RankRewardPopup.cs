namespace Zuvivi.Events;

/// <summary>The bubble beside a place's chest that shows its goods. A press elsewhere closes it, and so does scrolling.</summary>
public sealed class RankRewardPopup : Component
{
    private const float Margin = 30;

    private readonly List<KitCell> cells = [];
    private SceneObject? chest;

    [Authored]
    private SpriteWidget bubble { get; set; } = null!;

    [Authored]
    private Grid grid { get; set; } = null!;

    public bool IsOpenAt(SceneObject showPos) => Object.Active && ReferenceEquals(chest, showPos);

    public void Show(List<GoodsData> goods, SceneObject showPos)
    {
        chest = showPos;
        Touches.LastTouched = null;
        Object.Position = showPos.Position;
        Object.SetActive(true);
        bubble.Width = (int)(grid.CellWidth * goods.Count + Margin);
        grid.Fill(cells, "Rank_RewardCell", goods.Count, (cell, i) => cell.Show(goods[i].goodsName!, goods[i].goodsCount));
    }

    public void Hide() => Object.SetActive(false);

    protected override void OnLateFrame()
    {
        var touched = Touches.LastTouched;
        Touches.LastTouched = null;
        bool isPressElsewhere = touched.Exists() && !ReferenceEquals(touched, chest) && !touched.GetAbove<RankRewardPopup>().Exists();
        if (isPressElsewhere || !chest.Exists() || MathF.Abs(Object.PointToLocal(chest.Position).Y) > Margin)
            Hide();
    }
}
