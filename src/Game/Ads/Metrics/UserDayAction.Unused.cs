namespace Zuvivi.Ads;

// The game itself doesn't call these.
public sealed partial class UserDayAction
{
    public static float CalcTotalPurchase => calc_days_payment;
}
