namespace Zuvivi.BattlePass;

/// <summary>A reward on the track of the pass, with its button. Those of the gold row lie on violet cards.</summary>
public sealed class BattlePassRewardSlot : Component
{
    private string shownItem = "";

    [Authored]
    private bool isGold { get; set; }

    [Authored]
    private KitCell cell { get; set; } = null!;

    [Authored]
    private SpriteWidget card { get; set; } = null!;

    /// <summary>The last card has a price instead.</summary>
    [Authored(Optional = true)]
    private KitButton? collect { get; set; }

    public void SetClick(Action click)
    {
        cell.SetClick(click);
        collect?.SetClick(click);
    }

    public void Show(RewardItem? reward)
    {
        Object.SetActive(reward is not null);
        if (reward is null)
            return;
        if (shownItem != reward.TemplateName)
            cell.Icon.ShowReward(shownItem = reward.TemplateName);
        cell.SetAmount(reward.GetNumText());
    }

    public void SetState(BattlePassRewardState state)
    {
        cell.SetState(
            state switch
            {
                BattlePassRewardState.Ready => KitCellState.Ready,
                BattlePassRewardState.AlreadyOpened => KitCellState.Claimed,
                BattlePassRewardState.Lock => KitCellState.Locked,
                _ => isGold && !BattlePassActivity.Instance.IsPayGoldPass ? KitCellState.Locked : KitCellState.ToCome,
            }
        );
        if (isGold && cell.State is KitCellState.Locked or KitCellState.ToCome)
            card.SpriteName = "kit_card_violet";
        collect?.Object.SetActive(state == BattlePassRewardState.Ready);
    }
}
