namespace Zuvivi.Ads;

/// <summary>What the game counts about its player.</summary>
[Pending]
public static partial class InnerMetrics
{
    /// <summary>When the player first played; the beginning of 1970 while that isn't known.</summary>
    public static TimeStamp FirstSession => TimeStamp.TimeZero;

    public static float TotalPurchasePrice => 0;

    public static int NumPurchasesMade => 0;

    [Pending] public static void Init(SaveData_InnerMetrics? record) { }

    [Pending] public static int GemsSpent { get => 0; set { } }
}
