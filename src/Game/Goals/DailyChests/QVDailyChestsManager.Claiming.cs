namespace Zuvivi.Goals;

public static partial class QVDailyChestsManager
{
    /// <summary>The template of the chest that waits, which counts as taken; none before its time.</summary>
    [Pending] public static string? TryClaimChest() => null;
}
