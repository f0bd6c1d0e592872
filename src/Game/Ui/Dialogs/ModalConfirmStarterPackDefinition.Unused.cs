namespace Zuvivi.Ui;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class ModalConfirmStarterPackDefinition
{
    public ModalConfirmStarterPackDefinition SetLocalizedCost(string value)
    {
        LocalizedCost = value;
        return this;
    }
}
