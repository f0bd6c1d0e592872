namespace Zuvivi.Ui;

// The game itself doesn't call these.
public sealed partial class ModalConfirmStarterPackDefinition
{
    public ModalConfirmStarterPackDefinition SetLocalizedCost(string value)
    {
        LocalizedCost = value;
        return this;
    }
}
