namespace Zuvivi.Goals;

/// <summary>A step on the ladder of the daily tasks' final rewards.</summary>
public sealed class UI_DailyTask_Cell : Component
{
    [Authored]
    private KitCell cell { get; set; } = null!;

    [Authored]
    private SceneObject todayIcon { get; set; } = null!;

    [Authored]
    private SceneObject arrow { get; set; } = null!;

    /// <param name="take">What a click does while the reward is ready; without it a click tells about the item.</param>
    public void SetInfo(GiftReward reward, bool isTaken, bool isToday, bool showArrow, Action? take)
    {
        cell.Show(
            reward.name!,
            reward.num,
            isTaken ? KitCellState.Claimed
                : take is null ? KitCellState.ToCome
                : KitCellState.Ready
        );
        cell.SetClick(take);
        todayIcon.SetActive(isToday);
        arrow.SetActive(showArrow);
    }
}
