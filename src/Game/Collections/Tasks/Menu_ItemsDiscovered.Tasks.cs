/*
 * Fills the task tab: two icons on the left choose points or collecting, and the list on the right
 * shows the open tasks of that kind. RefreshTaskLeft sets both icons and then calls
 * RefreshTaskRightScroll, which can also run alone after a claim.
 */
namespace Zuvivi.Collections;

// The task tab of the home book.
public sealed partial class Menu_ItemsDiscovered
{
    [Names(ContentKind.Template)]
    private const string TaskRow = "Discovery/UI_DiscoveryBook_ItemTask";

    [Authored]
    private SceneObject taskContainer { get; set; } = null!;

    [Authored]
    private UI_Discovery_TaskIcon leftScoreTask { get; set; } = null!;

    [Authored]
    private UI_Discovery_TaskIcon leftCollectTask { get; set; } = null!;

    [Authored]
    private Label taskHeader { get; set; } = null!;

    [Authored]
    private BookList rightTaskItems { get; set; } = null!;

    /// <summary>Selects a kind of task and lists its open ones.</summary>
    public void RefreshTaskLeft(int kind)
    {
        bool isScore = kind == NDTaskMgr.ScoreKind;
        helpBtn.SetActive(isScore);
        taskHeader.Text = UI_Discovery_TaskIcon.TitleOf(kind);
        // The selected icon gets no action, so clicking it does nothing; the other one's action
        // calls this method again with its own kind.
        leftScoreTask.SetInfo(NDTaskMgr.ScoreKind, isScore, isScore ? null : () => RefreshTaskLeft(NDTaskMgr.ScoreKind));
        leftScoreTask.SetProgress(DiscoveryManager.TryGetTotalScore());
        leftCollectTask.SetInfo(NDTaskMgr.CollectKind, !isScore, isScore ? () => RefreshTaskLeft(NDTaskMgr.CollectKind) : null);
        RefreshTaskRightScroll(kind);
    }

    public void RefreshTaskRightScroll(int kind)
    {
        // Filtering keeps the order of GetOpenTasks, so claimable tasks stay on top.
        var tasks = NDTaskMgr.GetOpenTasks().FindAll(task => NDTaskMgr.IsOfKind(task, kind));
        rightTaskItems.Fill<ScrollItem_ItemDiscoveredTask>(TaskRow, tasks.Count, (row, i) => row.SetInfo(this, tasks[i]));
    }

    private void RefreshLeftTaskItemRed()
    {
        leftScoreTask.SetPip(NDTaskMgr.CanShowPip(NDTaskMgr.ScoreKind));
        leftCollectTask.SetPip(NDTaskMgr.CanShowPip(NDTaskMgr.CollectKind));
    }
}
