namespace Zuvivi.Stores;

/// <summary>Testers' commands for the star fund.</summary>
internal static class StarFundCommands
{
    [Command("fund-stars", "fund-stars 30: counts so many more stars for the star fund, until the program ends")]
    public static void AddStars(int stars) => StarFundManager.Instance.DebugGainStar(stars);
}
