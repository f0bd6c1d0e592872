namespace Zuvivi.Tools.Contents;

/// <summary>The monthly pass with its puzzle, and the two windows of the mystery box.</summary>
internal sealed class MonthlyPassSchedule : ISchedule
{
    public IEnumerable<ScheduleEntry> OpenAt(DateTime time, GameContent content)
    {
        var end = CompetitionSeason.MonthOf(time).AddMonths(1);
        yield return new ScheduleEntry("BattlePass", end);
        if (content.Services.Joined.GetValueOrDefault("remote.json")?[SeasonPuzzleForm.Key]?["IsOpen"]?.ToString() == "true")
            yield return new ScheduleEntry("SeasonPuzzle", end);
        if (MysteryBoxMgr.IsOfferedAt(time))
            yield return new ScheduleEntry("MysteryBox", MysteryBoxMgr.EndOfOffer(time));
    }
}
