namespace Zuvivi.Events;

/// <summary>A row of a new-player chart. A click opens that player's profile, one on the chest the place's rewards.</summary>
public sealed class UI_RankItemCard : RankRow
{
    [Authored]
    private SpriteWidget _spChest { get; set; } = null!;

    /// <summary>The background stripe of alternate rows.</summary>
    [Authored]
    private SceneObject _rankBgNormal2 { get; set; } = null!;

    public void SetBaseInfo(RisingOnTheChartsData.ShowData rankData, Action<RisingOnTheChartsData.ShowData> mainAction)
    {
        Object.OnClick(() => mainAction(rankData));
        Show(rankData.Rank, rankData.name, rankData.avatar, rankData.score, rankData.IsSelf);
        _rankBgNormal2.SetActive(!rankData.IsSelf && rankData.Rank % 2 == 1);
    }

    public void SetNewPlayerRankChest(RisingOnTheChartsData.ShowData rankData, bool showChest, Action<int, SceneObject> clickChest)
    {
        _spChest.Object.SetActive(showChest);
        _spChest.SpriteName = ChestOf(rankData.Rank);
        _spChest.OnClick(() => clickChest(rankData.Rank, _spChest.Object));
    }
}
