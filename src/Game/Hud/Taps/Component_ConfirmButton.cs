/*
 * Lets an item act only after a second, deliberate tap. A click passes the confirmation to
 * forObject and removes the button; a tap elsewhere arrives through closer and only removes it.
 * Without a live forObject a click just removes the button.
 */
namespace Zuvivi.Hud;

/// <summary>The button that asks whether a tap was meant.</summary>
public sealed class Component_ConfirmButton : Component
{
    public DrawnObject? forObject;

    [Authored]
    public Label? confirmLabel;

    [SharesLife]
    private Component_CloseWithExternalTap? closer;

    [Authored]
    public void Clicked()
    {
        forObject.OrNone()?.ConfirmedTap();
        Object.Destroy();
    }

    /// <summary>The player tapped elsewhere: it wasn't meant.</summary>
    public void OnHide() => Object.Destroy();

    protected override void OnCreated()
    {
        closer = Get<Component_CloseWithExternalTap>();
        // OnDestroyed takes this handler off again, so the two must stay paired.
        if (closer is not null)
            closer.Event_ToCallWhenHideIsActivated += OnHide;
        // A label that isn't assigned is looked for in the child named "Text"; without either, no
        // text is set.
        confirmLabel = confirmLabel.OrNone() ?? Object.FindChild("Text")?.Get<Label>();
        if (confirmLabel is not null)
            confirmLabel.Text = LocalizedText.Get("Dialogs/TapConfirm_Label");
    }

    protected override void OnDestroyed()
    {
        if (closer is not null)
            closer.Event_ToCallWhenHideIsActivated -= OnHide;
    }
}
