namespace Zuvivi.Ads;

/// <summary>What the player did and paid on each day.</summary>
[Pending]
public static partial class UserDayAction
{
    public static float GetPayNumBeforeToday(int day) => 0;

    public static int GetPayTimesBeforeToday(int day) => 0;

    public static float GetHighestPay() => 0;

    public static float GetHighestPayBeforeToday(int day) => 0;

    [Pending] public static void CalcHistoryData() { }
    [Pending] public static void OnEnterCamp() { }
}
