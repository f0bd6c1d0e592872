/*
 * Shows one kind of task as a selectable icon and runs the action it was given when clicked.
 * SetInfo sets title, selection and action; SetProgress fills the bar and label, which are visible
 * only for points.
 */
namespace Zuvivi.Collections;

/// <summary>Chooses a kind of task on the left page. The one for points also shows how full the book is.</summary>
public sealed class UI_Discovery_TaskIcon : Component
{
    private Action? _mainAction;

    [Authored]
    private Label label_header { get; set; } = null!;

    [Authored]
    private SceneObject tf_select { get; set; } = null!;

    [Authored]
    private SceneObject tf_unSelect { get; set; } = null!;

    [Authored]
    private KitBar slider { get; set; } = null!;

    [Authored]
    private Label label_downProgress { get; set; } = null!;

    [Authored]
    private SceneObject tf_pip { get; set; } = null!;

    public static string TitleOf(int kind) =>
        kind == NDTaskMgr.ScoreKind ? LocalizedText.Get("Script/AtlasIntegral_1") : LocalizedText.Get("Script/AtlasIntegral_2");

    public void SetInfo(int kind, bool selected, Action? action)
    {
        // Replaces the earlier action on each call; null makes a click do nothing.
        _mainAction = action;
        tf_select.SetActive(selected);
        tf_unSelect.SetActive(!selected);
        label_header.Text = TitleOf(kind);
        slider.Object.SetActive(kind == NDTaskMgr.ScoreKind);
        label_downProgress.Object.SetActive(kind == NDTaskMgr.ScoreKind);
    }

    public void SetProgress(ChainScore score)
    {
        // 45 of 60 points give 4500 / 60 = 75 percent. An empty book with a total of 0 shows 0
        // instead of dividing by zero.
        slider.Show(score.Fraction, NumberText.Percent(score.Total > 0 ? score.Collected * 100 / score.Total : 0));
        label_downProgress.Text = score.ToString();
    }

    public void SetPip(bool shown) => tf_pip.SetActive(shown);

    [Authored]
    public void OnClickMainBtn() => _mainAction?.Invoke();
}
