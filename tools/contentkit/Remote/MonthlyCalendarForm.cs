namespace Zuvivi.Tools.Contents;

/// <summary>The form of the monthly calendar's gifts, chests and price.</summary>
[RemoteValue(RemoteConfig.SIGNIN_REWARDS_New)]
internal sealed class MonthlyCalendarForm : Dictionary<string, string>, IRemoteValue
{
    private const string Price = "gemCost";
    private static readonly string[] days = [.. Enumerable.Range(1, 31).Select(day => $"{day}")];
    private static readonly string[] chests = ["cumulateSign5", "cumulateSign14", "cumulateSign28"];

    public void Check(RemoteCheck check)
    {
        check.Expect(!TryGetValue(Price, out string? cost) || uint.TryParse(cost, out _), $"an unreadable {Price} makes missed days free");
        foreach (string key in days.Concat(chests))
        {
            check.Require(TryGetValue(key, out string? gifts), $"\"{key}\" is missing");
            check.Rewards(gifts, most: days.Contains(key) ? 1 : int.MaxValue);
        }
        foreach (string key in Keys.Except([Price, .. days, .. chests]))
            check.Expect(false, $"the calendar never shows \"{key}\"");
    }
}
