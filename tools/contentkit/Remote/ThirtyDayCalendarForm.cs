namespace Zuvivi.Tools.Contents;

/// <summary>The form of the thirty-day calendar's gifts.</summary>
[RemoteValue(RemoteConfig.SIGNIN_REWARDS)]
internal sealed class ThirtyDayCalendarForm : Dictionary<string, string>, IRemoteValue
{
    public void Check(RemoteCheck check)
    {
        check.Expect(Count <= LoginRewardSystem.CycleDays, "it has more entries than days");
        for (int day = 1; day <= LoginRewardSystem.CycleDays; day++)
        {
            check.Require(TryGetValue($"{day}", out string? gift), $"day {day} is missing");
            check.Rewards(gift, most: 1);
        }
    }
}
