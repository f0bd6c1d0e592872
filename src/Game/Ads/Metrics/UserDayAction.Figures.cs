namespace Zuvivi.Ads;

// The payment figures. "Last 5 days" are those before today; "history" is what lies before them.
public sealed partial class UserDayAction
{
    private const int NeverPaid = 9999;
    private const int RecentDays = 5;

    public static int history_pay_days => My.History.Days;
    public static int history_pay_num => My.History.Purchases;
    public static float history_payment => My.History.Dollars;
    public static int last_5d_active => My.RecentActiveDays;
    public static int last_5d_pay_days => My.Recent.Days;
    public static int last_5d_pay_num => My.Recent.Purchases;
    public static float last_5d_payment => My.Recent.Dollars;

    /// <summary>Days since the latest paying day; 9999 when there is none.</summary>
    public static int last_pay_days => My.LastPayDays;

    /// <summary>The price of the dearest pack bought.</summary>
    public static float history_pay_level
    {
        get => My.PayLevel;
        set => My.PayLevel = value;
    }

    /// <summary>Dollars paid up to today, today included.</summary>
    public static float calc_days_payment => My.Total;

    public static float AvgPrice => GetAcgPrice();

    /// <summary>The figures that the login event and the user properties share.</summary>
    internal static (string Name, object Value)[] HistoryFigures =>
        [
            ("history_pay_days", history_pay_days),
            ("history_pay_num", history_pay_num),
            ("history_payment", history_payment),
            ("last_5d_active", last_5d_active),
            ("last_5d_pay_days", last_5d_pay_days),
            ("last_5d_pay_num", last_5d_pay_num),
            ("last_5d_payment", last_5d_payment),
        ];

    /// <summary>0 while no purchase lies before today.</summary>
    public static float GetAcgPrice() => last_5d_pay_num + history_pay_num is > 0 and var purchases ? calc_days_payment / purchases : 0;

    public static int GetPayerPayType() =>
        calc_days_payment <= 0
            ? 0
            : last_5d_payment switch
            {
                < 0 => 1,
                < 19 => 2,
                < 49 => 3,
                >= 99 when AvgPrice > 20 => 5,
                _ => 4,
            };

    public static void CalcHistoryData()
    {
        var my = My;
        (my.History, my.Recent, my.RecentActiveDays, my.LastPayDays, my.Total) = (default, default, 0, NeverPaid, 0);
        int today = GetTodayID();
        foreach (var day in my.Days.Values.Where(day => day.dayID <= today))
        {
            int age = today - day.dayID;
            my.Total += day.purchasePrice;
            if (age is >= 1 and <= RecentDays)
                my.RecentActiveDays++;
            if (!day.IsPayingDay)
                continue;
            my.LastPayDays = Math.Min(my.LastPayDays, age);
            if (age > RecentDays)
                my.History = my.History.With(day);
            else if (age >= 1)
                my.Recent = my.Recent.With(day);
        }
        GetUserPayLevel();
        SetUserPropertys();
    }

    public static void GetUserPayLevel()
    {
        int today = GetTodayID();
        history_pay_level = DayUserDatas
            .Values.Where(day => day.dayID <= today)
            .SelectMany(day => day.purchaseBillingIDList)
            .Distinct()
            .Select(PremiumCurrencyPackDefinition.GetUSDPriceByBillingId)
            .DefaultIfEmpty()
            .Max();
    }

    public static void SetUserPropertys()
    {
        try
        {
            foreach (var (name, value) in HistoryFigures)
                QVAnalyticsHelper.SetUserProperty(name, value);
            QVAnalyticsHelper.SetUserProperty("last_pay_days", last_pay_days);
        }
        catch (Exception error)
        {
            MyDebug.LogErrorSp(error, "SetUserPropertys error!");
        }
    }

    private readonly record struct Payments(int Days, int Purchases, float Dollars)
    {
        public Payments With(UserDayAction day) => new(Days + 1, Purchases + day.purchaseMade, Dollars + day.purchasePrice);
    }
}
