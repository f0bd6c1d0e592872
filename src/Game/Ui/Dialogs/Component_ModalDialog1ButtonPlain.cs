/*
 * Shows a popup whose texts, callbacks and optional item come from a one-button definition.
 * InitPanel prepares the panel, and InitFromDefinition fills it. The main button runs the confirm
 * callback and then asks UIManager to close the panel, while the other ways out only ask for the
 * close. The close callback waits for OnRemove, so it is not tied to the way the dialog was
 * closed.
 */
namespace Zuvivi.Ui;

/// <summary>A message dialog with one button; long texts scroll.</summary>
public class Component_ModalDialog1ButtonPlain : PopupUIBase, IModalDialog
{
    [Authored]
    public Label? Header { get; set; }

    [Authored]
    public Label? Body { get; set; }

    /// <summary>Text of the button.</summary>
    [Authored]
    public Label? Button { get; set; }

    [Authored(Optional = true)]
    public ScrollView? ScrollView { get; set; }

    [Authored(Optional = true)]
    public SceneObject? CloseButton { get; set; }

    /// <summary>The light behind an item.</summary>
    [Authored(Optional = true)]
    public SceneObject? SpinningRays { get; set; }

    /// <summary>Where an item is shown.</summary>
    [Authored(Optional = true)]
    public Component_DrawnObjectIcon? DrawnFocalObject { get; set; }

    protected Action? ModalClosedCallback { get; set; }

    protected Action? ButtonPressed { get; set; }

    public override void InitPanel()
    {
        InitByDefaultFormat();
        isGenerialPopup = true;
        SetTweenTime(UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(Hide);
        IsInit = true;
    }

    public virtual void InitFromDefinition(ModalDialogDefinition definition)
    {
        // Another kind of definition changes nothing here: no texts, no callbacks, no item.
        if (definition is not ModalGeneric1ButtonDefinition dialog)
            return;
        Header.SetText(dialog.HeaderText);
        Body.SetText(dialog.BodyText);
        Button.SetText(dialog.ConfirmButtonLabel);
        (ModalClosedCallback, ButtonPressed) = (dialog.CloseCallback, dialog.ConfirmCallback);
        // Without an outside tap there is no way out but an answer.
        bool maySkip = dialog.CloseWithExternalTap;
        _bgMaskBtn.OnClick(maySkip ? Hide : static () => { });
        CloseButton.TrySetActive(maySkip);
        DrawnFocalObject.TrySetActive(dialog.FocalObjectDefinition is not null);
        // A non-empty showTemplateName lends its icon to the item. This must come after the body
        // text is set, because ShowItem puts a prefix before that text.
        if (dialog.FocalObjectDefinition is { } item)
            ShowItem(item, dialog.showTemplateName.Length > 0 ? dialog.showTemplateName : item.TemplateName);
        if (ScrollView.Exists())
            ScrollView.DragPosition = Vector2.Zero;
    }

    [Authored]
    public void MainButtonPressed()
    {
        // The callback runs before the close, so an exception in it leaves the dialog open.
        ButtonPressed?.Invoke();
        Hide();
    }

    [Authored]
    public void Hide() => UIManager.Instance?.CloseUIPanel(this);

    [Authored]
    public void Event_CloseBoxPressed() => Hide();

    /// <summary>Runs the opener's close callback, once. A dialog that another panel only covers can still be answered.</summary>
    public override void OnRemove()
    {
        // The field is cleared before the call, so a second removal, even one set off by the
        // callback itself, finds null and runs nothing.
        var closed = ModalClosedCallback;
        ModalClosedCallback = null;
        closed?.Invoke();
    }

    private void ShowItem(MatchObjectDefinition item, string template)
    {
        // The colour prefix is added even where the template has no widget for the item. It goes
        // before the text already in Body, so a second call on the same text would add it twice.
        Body.SetText(Globals.k_defaultDialogTextColorRed + Body.OrNone()?.Text);
        if (!DrawnFocalObject.Exists())
            return;
        DrawnObject.CreateIcon_ForUI(template, DrawnFocalObject, false);
        if (item is BeingDefinition)
            DrawnFocalObject.SetEnableComponent<Component_SceneObjBaseAnimTween>(false);
    }
}
