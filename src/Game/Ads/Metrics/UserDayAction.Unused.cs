namespace Zuvivi.Ads;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class UserDayAction
{
    public static float CalcTotalPurchase => calc_days_payment;
}
