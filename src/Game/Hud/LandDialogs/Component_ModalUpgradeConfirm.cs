/*
 * Fills an upgrade dialog from an UpgradeConfirmationDefinition and reports the player's answer
 * through the two callbacks that came with it. InitFromDefinition stores the callbacks and draws
 * both items, the optional bonus and the cost through small helpers that skip widgets which are
 * missing. OnClick then runs the confirm callback, and OnClose the decline callback; both close
 * the dialog afterwards. The dialog itself charges nothing, so paying is up to whoever supplies
 * the confirm callback.
 */
namespace Zuvivi.Hud;

/// <summary>Shows what an item would become, what that brings and what it costs.</summary>
public sealed class Component_ModalUpgradeConfirm : PopupUIBase, IModalDialog
{
    [Authored]
    public Component_DrawnObjectIcon? FromItem;

    [Authored]
    public Component_DrawnObjectIcon? ToItem;

    [Authored]
    public Component_DrawnObjectIcon? BonusItem;

    [Authored]
    public Label? FromDescription;

    [Authored]
    public Label? FromLevel;

    [Authored]
    public Label? ToDescription;

    [Authored]
    public Label? ToLevel;

    [Authored]
    public Label? BonusDescription;

    [Authored]
    public Label? UpgradeCostLabel;

    [Authored]
    public Label? titleLabel;

    [Authored]
    public Label? descLabel;

    [Authored]
    public Label? bounsLabel;

    [Authored]
    public SceneObject? BonusRow;

    private Action? _onPurchaseConfirmed;
    private Action? _onPurchaseDeclined;

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        // A definition of another kind leaves the texts and callbacks as they were.
        if (definition is not UpgradeConfirmationDefinition offer)
            return;
        (_onPurchaseConfirmed, _onPurchaseDeclined) = (offer.ConfirmCallback, offer.CloseCallback);
        Show(offer.FromDefinition, FromItem, FromDescription, FromLevel);
        Show(offer.ToDefinition, ToItem, ToDescription, ToLevel);
        // The row is switched either way, so a dialog that is filled again without a bonus doesn't
        // keep the row of the last offer.
        BonusRow.TrySetActive(offer.BonusItem is not null);
        if (offer.BonusItem is { } bonus)
        {
            ShowIcon(bonus, BonusItem);
            Write(BonusDescription, FormattableString.Invariant($"{bonus.Name} x{offer.BonusQuantity}"));
        }
        Write(UpgradeCostLabel, offer.UpgradeCost.ToThousandthString());
        if (UpgradeCostLabel.Exists())
            UpgradeCostLabel.Color = Color.White;
        Write(titleLabel, LocalizedText.Get("Dialogs/Upgrade"));
        Write(descLabel, LocalizedText.Get("Dialogs/Upgrade_Zen_Temple_Question"));
        Write(bounsLabel, LocalizedText.Bonus);
    }

    [Authored]
    public void OnClick()
    {
        // The callback runs while the dialog is still open, so whatever it opens or closes happens
        // before this dialog goes.
        _onPurchaseConfirmed?.Invoke();
        ClickCloseBtnEvent();
    }

    [Authored]
    public void OnClose()
    {
        _onPurchaseDeclined?.Invoke();
        ClickCloseBtnEvent();
    }

    public override void InitPanel()
    {
        InitByDefaultFormat();
        // A click beside the dialog counts as declining, so it goes through OnClose and not
        // straight to the close event.
        if (_bgMaskBtn.Exists())
            UiEvents.Of(_bgMaskBtn).SetClick(OnClose);
        base.InitPanel();
    }

    private static void Show(MatchObjectDefinition kind, Component_DrawnObjectIcon? icon, Label? name, Label? level)
    {
        ShowIcon(kind, icon);
        Write(name, kind.Name);
        // The level number replaces {0} in the translated label: "Level {0}" and an item level of
        // 4 give "Level 4".
        Write(
            level,
            LocalizedText.ObjectLevelLabel_WithNumber.Replace("{0}", kind.ItemLevel.ToThousandthString(), StringComparison.Ordinal)
        );
    }

    private static void ShowIcon(MatchObjectDefinition kind, Component_DrawnObjectIcon? icon)
    {
        if (icon.Exists())
            DrawnObject.CreateIcon_ForUI(kind.TemplateName, icon, anchorToBottomOfBounds: true);
    }

    private static void Write(Label? label, string text)
    {
        if (label.Exists())
            label.Text = text;
    }
}
