namespace Zuvivi.Ui;

// The game itself doesn't call these.
public partial class ModalDialogDefinition
{
    public bool Persist { get; set; }
}
