namespace Zuvivi.Stores;

/// <summary>A score card: its first reward and the points that it needs. The whole card is its button.</summary>
public sealed class UI_DiamondDepleteCard_Score : Component
{
    [Authored]
    private KitCell cell { get; set; } = null!;

    [Authored]
    private KitBar goalNum { get; set; } = null!;

    [Authored]
    private Label stateLabel { get; set; } = null!;

    [Authored]
    private TweenRotation shakeAnim { get; set; } = null!;

    public void Show(DiamondDepleteCardData card, int usedScore, bool hasReceived, Action click)
    {
        var state =
            hasReceived ? KitCellState.Claimed
            : usedScore >= card.score ? KitCellState.Ready
            : KitCellState.Locked;
        if (card.reward is [var first, ..])
            cell.Show(first.name!, first.num);
        cell.SetState(state);
        cell.SetClick(click);
        shakeAnim.Enabled = state == KitCellState.Ready;
        goalNum.Show(usedScore, card.score);
        goalNum.Object.SetActive(state == KitCellState.Locked);
        stateLabel.Text =
            state == KitCellState.Locked ? "" : LocalizedText.Get(hasReceived ? "TaskResult/Received" : "Script/RV_Progess_ClaimButton");
    }
}
