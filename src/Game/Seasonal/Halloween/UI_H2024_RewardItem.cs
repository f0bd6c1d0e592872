/*
 * Shows one level of the score ladder as claimed, ready or still to come, and lets a click collect
 * it only when ready.
 */
namespace Zuvivi.Seasonal;

/// <summary>A level of the score ladder. Once it is reached, a click on it collects.</summary>
public sealed class UI_H2024_RewardItem : Component
{
    [Authored]
    private KitCell card { get; set; } = null!;

    [Authored]
    private Label scoreLabel { get; set; } = null!;

    public void SetInfo(CommonProgressData level, Action received)
    {
        var activity = Halloween2024Manager.Instance;
        // Claimed is tested first, because a collected level has its score reached as well. Levels
        // up to the received id count as claimed.
        var state =
            activity.Task_GetProgressReceived() >= level.ProgressId ? KitCellState.Claimed
            : activity.Task_GetCurScore() >= level.ProgressScore ? KitCellState.Ready
            : KitCellState.ToCome;
        scoreLabel.Text = level.ProgressScore.ToThousandthString();
        if (level.RewardList is [var first, ..])
            card.Show(first.name!, first.num, state);
        card.SetClick(state == KitCellState.Ready ? Receive : null);

        void Receive()
        {
            // Collect first: the callback redraws from the activity's state.
            activity.Task_TryReceiveProgressReward();
            received();
        }
    }
}
