namespace Zuvivi.Events;

/// <summary>A row of the merge challenge's standings, with the chest of its place.</summary>
public sealed class UI_MergeChallengeRankPlayerInfo : RankRow
{
    [Authored]
    private SpriteWidget chestIcon { get; set; } = null!;

    public void SetInfo(int num, string? name, string? avatar, int score, string? uid, UIPanel_MergeChallengeRankPanel panel)
    {
        Show(num, name, avatar, score, BaseRankData.IsUIDSelf(uid));
        var goods = RisingOnTheChartsManager.Instance.GetRankReward(RankType.MergeChallenge, num) ?? [];
        chestIcon.Object.SetActive(goods.Count > 0);
        SetSpriteName(num);
        chestIcon.OnClick(() => panel.ShowRewards(goods, chestIcon.Object));
    }

    public void SetSpriteName(int num) => chestIcon.SpriteName = ChestOf(num);
}
