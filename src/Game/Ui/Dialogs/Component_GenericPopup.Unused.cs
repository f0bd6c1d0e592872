/*
 * Keeps the two callbacks given to Init and runs the matching one on each click; a null callback
 * makes that click do nothing.
 */
namespace Zuvivi.Ui;

/// <summary>What the two buttons of a popup do.</summary>
public sealed class Component_GenericPopup : Component
{
    private Action? onConfirm;
    private Action? onCancel;

    public void Init(Action? onConfirm, Action? onCancel) => (this.onConfirm, this.onCancel) = (onConfirm, onCancel);

    [Authored]
    public void OnConfirmClicked() => onConfirm?.Invoke();

    [Authored]
    public void OnCancelClicked() => onCancel?.Invoke();
}
