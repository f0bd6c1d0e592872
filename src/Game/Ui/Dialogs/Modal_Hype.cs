/*
 * Shows a localised notice if the player is in the right segment and the stored count is still
 * below the stored maximum, then saves the raised count.
 */
namespace Zuvivi.Ui;

/// <summary>A notice for one segment of players, shown a limited number of times.</summary>
public sealed class Modal_Hype : Component
{
    [Authored]
    private Component_UITransition transition { get; set; } = null!;

    [Authored]
    private Label titleLabel { get; set; } = null!;

    [Authored]
    private Label descLabel { get; set; } = null!;

    [Authored]
    private Label confirmLabel { get; set; } = null!;

    public void Show(IEnumerable<string> segments)
    {
        var store = PersistencyService.Instance;
        int shown = store.GetInt(HypeConstants.HYPE_POPUP_SHOWN);
        // The maximum is exclusive: with 3, stored counts 0, 1 and 2 show the notice and 3
        // doesn't. A maximum of 0 keeps it hidden from a count of 0 on.
        if (shown >= store.GetInt(HypeConstants.HYPE_POPUP_MAX_SHOW_COUNT) || !segments.Contains(HypeConstants.HYPE_SEGMENT))
            return;
        string code = LanguageManager.CurrentLanguageCode;
        SetTitle(HypeConstants.GetTitle(code));
        SetDesc(HypeConstants.GetDesc(code));
        SetConfirm(HypeConstants.GetConfirm(code));
        transition.Show();
        // Written only after the notice is shown, so a call that returned early uses up none of
        // the allowed times.
        store.SetInt(HypeConstants.HYPE_POPUP_SHOWN, shown + 1, flush: true);
    }

    public void SetTitle(string text) => titleLabel.Text = text;

    public void SetDesc(string text) => descLabel.Text = text;

    public void SetConfirm(string text) => confirmLabel.Text = text;

    [Authored]
    public void Hide() => transition.Hide();
}
