/*
 * Fills a dialog with one creature's details, shows it, and hands the answer to the callback given
 * to Show. Both buttons end in Answer, which hides the dialog and uses the callback up, so one
 * Show yields at most one answer. Hide on its own gives no answer.
 */
using System.Globalization;

namespace Zuvivi.Creatures;

/// <summary>Asks whether one elf shall be woken.</summary>
public sealed class Component_WakeZuvivi : Component
{
    private Action<bool>? callback;

    [Authored]
    private Component_UITransition transition { get; set; } = null!;

    [Authored]
    private Label zuviviDescriptionLabel { get; set; } = null!;

    [Authored]
    private KitIcon zuviviIcon { get; set; } = null!;

    public void Show(Monster monster, Action<bool>? callback)
    {
        zuviviIcon.ShowReward(monster.GetTemplateName);
        zuviviDescriptionLabel.Text = string.Format(
            CultureInfo.InvariantCulture,
            LocalizedText.RV_Wake_GetDialog_Body_2,
            monster.ShownName,
            monster.MonsterDef?.WorkCapacity
        );
        this.callback = callback;
        transition.Show();
    }

    public void Hide() => transition.Hide();

    [Authored]
    public void OnConfirm() => Answer(true);

    [Authored]
    public void OnCancel() => Answer(false);

    private void Answer(bool confirmed)
    {
        Hide();
        // The callback is cleared before it runs, so it may itself call Show with a new one, and a
        // second tap finds none.
        var once = callback;
        callback = null;
        once?.Invoke(confirmed);
    }
}
