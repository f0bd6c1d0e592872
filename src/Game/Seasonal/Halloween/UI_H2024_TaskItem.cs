namespace Zuvivi.Seasonal;

/// <summary>A row of the day's tasks.</summary>
public sealed class UI_H2024_TaskItem : Component
{
    [Authored]
    private SceneObject flyStart { get; set; } = null!;

    [Authored]
    private Label scoreLabel { get; set; } = null!;

    [Authored]
    private KitCell reward { get; set; } = null!;

    [Authored]
    private Label descLabel { get; set; } = null!;

    [Authored]
    private KitBar slider { get; set; } = null!;

    [Authored]
    private KitButton claimBtn { get; set; } = null!;

    /// <summary>It is always hidden.</summary>
    [Authored]
    private UI_CommonButton goBtn { get; set; } = null!;

    [Authored]
    private Label completedLabel { get; set; } = null!;

    [Authored]
    private SceneObject completed { get; set; } = null!;

    /// <param name="fly">Receives the start position and the amount of the flying score.</param>
    public void SetInfo(CommonTaskData task, Action<Vector3, int> fly, Action refresh)
    {
        scoreLabel.Text = NumberText.Of($"x{task.RewardScore}");
        reward.Object.SetActive(task.RewardList.Count > 0);
        if (task.RewardList is [var first, ..])
            reward.Show(first.name!, first.num);
        descLabel.Text = LocalizedText.Get(task.Desc);
        slider.Show(task.TimesDoneSoFar, task.TimesToComplete);
        completed.SetActive(task.IsCompleted);
        completedLabel.Text = LanguageConsts.Direct.Claimed;
        goBtn.SetLabel(LanguageConsts.Direct.Go);
        goBtn.SetMainAction(() => Halloween2024Manager.Task_JumpOrShowTip(task));
        claimBtn.Object.SetActive(task is { CanComplete: true, IsCompleted: false });
        // The shared term for a claim reads "Collected", which is no word for a button.
        claimBtn.SetText(LocalizedText.Get("HalloweenActivity/Task/Claim"));
        claimBtn.SetClick(() =>
        {
            Halloween2024Manager.Instance.Task_TryCompletedTask(task.TaskId);
            fly(flyStart.Position, task.RewardScore);
            refresh();
        });
    }
}
