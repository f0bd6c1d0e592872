namespace Zuvivi.BattlePass;

// What the cloud copy needs.
public static partial class CompetitionSeason
{
    [Pending] public static DateTime SeasonEndTime => TimeUtils.EpochTime;
}
