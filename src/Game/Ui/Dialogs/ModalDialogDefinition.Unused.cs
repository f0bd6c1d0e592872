namespace Zuvivi.Ui;

// Members of the agreed interface that the game itself doesn't use.
public partial class ModalDialogDefinition
{
    public bool Persist { get; set; }
}
