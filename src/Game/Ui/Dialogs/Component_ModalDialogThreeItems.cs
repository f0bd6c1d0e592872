/*
 * Lets the base class handle the definition first, then lays out a row of rewards and sets the
 * state of the main button if the definition is a ModalGeneric3ButtonDefinition.
 */
namespace Zuvivi.Ui;

/// <summary>The one-button dialog with up to three rewards above its text.</summary>
public sealed class Component_ModalDialogThreeItems : Component_ModalDialog1ButtonPlain
{
    private const float CellSpacing = 210;

    [Authored]
    private KitCell[] cells { get; set; } = [];

    [Authored]
    private KitButton main { get; set; } = null!;

    public override void InitFromDefinition(ModalDialogDefinition definition)
    {
        base.InitFromDefinition(definition);
        if (definition is not ModalGeneric3ButtonDefinition dialog)
            return;
        var rewards = dialog.FocalObjectDefinitions ?? [];
        // Rewards beyond the number of cells are not shown, and cells beyond the rewards are
        // hidden.
        int count = Math.Min(rewards.Count, cells.Length);
        foreach (var (i, cell) in cells.Index())
        {
            cell.Object.Active = i < count;
            if (i >= count)
                continue;
            cell.Show(rewards[i].name, rewards[i].num);
            // Centres the row on X 0: three rewards land at -210, 0 and 210, two at -105 and 105,
            // one at 0.
            cell.Object.LocalPosition = cell.Object.LocalPosition with { X = (i - (count - 1) / 2f) * CellSpacing };
        }
        SpinningRays.TrySetActive(dialog.ShowRaysForFocalObject);
        // Either flag shows the button, but only showGreenBtn lets it be pressed.
        main.Object.Active = dialog.showGreenBtn || dialog.showGreyBtn;
        main.SetInteractable(dialog.showGreenBtn);
    }
}
