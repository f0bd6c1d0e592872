namespace Zuvivi.Offers;

public sealed partial class Shop_2_Mgr
{
    [Pending] public void AutoShow() { }
}
