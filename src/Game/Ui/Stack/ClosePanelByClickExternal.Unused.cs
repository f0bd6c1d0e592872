/*
 * Checks each frame, while enabled, for Escape, the back button or a press that ExternalTap places
 * outside the object, and closes through Hide, which calls the event first and then either the
 * replacement action or plain deactivation.
 */
namespace Zuvivi.Ui;

/// <summary>Hides its object when the player presses beside it, or presses Escape.</summary>
public sealed class ClosePanelByClickExternal : Component
{
    private bool _justCreated = true;
    private bool canDestory = true;
    private Action? hideAction;

    public Action? Event_ToCallWhenHideIsActivated { get; set; }

    public void Hide()
    {
        Event_ToCallWhenHideIsActivated?.Invoke();
        if (hideAction is not null)
            hideAction();
        else
            Object.SetActive(false);
    }

    protected override void OnEnabled()
    {
        ExternalTap.CountHandler(1);
        _justCreated = true;
    }

    protected override void OnDisabled() => ExternalTap.CountHandler(-1);

    protected override void OnFrame()
    {
        if (!canDestory)
            return;
        // The first frame after enabling only clears the flag, so the press that opened the object
        // can't close it at once.
        if (_justCreated)
            _justCreated = false;
        else if (Game.AndroidBackButtonOrESCPressed() || Input.WasPointerPressed && ExternalTap.IsOutside(Object))
            Hide();
    }

    public void SetCanDestory(bool canDestory) => this.canDestory = canDestory;

    /// <summary>A callback that replaces hiding the object.</summary>
    public void SetHideAction(Action? hideAction) => this.hideAction = hideAction;
}
