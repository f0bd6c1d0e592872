namespace Zuvivi.DevTools;

// The game itself doesn't call these.
public sealed partial class DevPanelOptions
{
    public int StarIncrease { get; set; }

    public bool CompleteIAPTransactions
    {
        get => TolmiraAppConfig.COMPLETE_TRANSACTIONS;
        set => TolmiraAppConfig.COMPLETE_TRANSACTIONS = value;
    }

    public void OnPropertyChanged(string name) => PropertyChanged?.Invoke(this, name);
}
