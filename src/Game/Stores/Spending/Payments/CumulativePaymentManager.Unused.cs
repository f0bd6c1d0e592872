namespace Zuvivi.Stores;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class CumulativePaymentManager
{
    public bool GetAllIconState() => isOpen;

    public string CheckCountDown_Total() => TimeLeft();
}
