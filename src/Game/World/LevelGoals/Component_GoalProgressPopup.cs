/*
 * Writes a localized heading and a count into one label, then plays the transition on its own
 * object to appear.
 */
namespace Zuvivi.Worlds;

/// <summary>A popup beside a goal's slot that shows new progress.</summary>
public sealed class Component_GoalProgressPopup : Component
{
    [Authored(Optional = true)]
    public Label? m_progressText { get; set; }

    [Authored(Optional = true)]
    public Label? m_completeText { get; set; }

    [Authored]
    public Label? m_labelCount { get; set; }

    public Component_UITransition? m_transitioner { get; private set; }

    public void Show(string countText, bool isComplete)
    {
        // Once the level is complete, no more progress is shown.
        if (Game.CurrentLevel is { State: LevelStateID.Complete })
            return;
        m_labelCount.SetText(
            LocalizedText.Get(isComplete ? "SceneUI/GoalProgress/Completed" : "SceneUI/GoalProgress/Progress") + " " + countText
        );
        // The optional labels are hidden, as m_labelCount carries the whole message.
        m_progressText.TrySetActive(false);
        m_completeText.TrySetActive(false);
        // Looked up again so that Show also works before OnStarted has run.
        m_transitioner = Object.Get<Component_UITransition>();
        m_transitioner?.Show();
    }

    protected override void OnStarted() => m_transitioner = Object.Get<Component_UITransition>();
}
