namespace Zuvivi.Seasonal;

/// <summary>Up to four rewards of the mystery box.</summary>
public sealed class UI_MysteryBox_PoolRow : Component
{
    [Authored]
    private KitCell[] cards { get; set; } = [];

    public void SetInfo(MysteryBoxMgr.RewardData[] rewards)
    {
        foreach (var (index, card) in cards.Index())
            card.Object.SetActive(index < rewards.Length);
        foreach (var (card, row) in cards.Zip(rewards))
            card.Show(row.reward.name!, row.reward.num, row.isSpReward ? KitCellState.Ready : KitCellState.ToCome);
    }
}
