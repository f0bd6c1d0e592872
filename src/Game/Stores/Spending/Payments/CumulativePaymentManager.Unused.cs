namespace Zuvivi.Stores;

// The game itself doesn't call these.
public sealed partial class CumulativePaymentManager
{
    public bool GetAllIconState() => isOpen;

    public string CheckCountDown_Total() => TimeLeft();
}
