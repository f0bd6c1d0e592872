namespace Zuvivi.Tools.Contents;

/// <summary>The three-day pack: its days, and that the pack sheet has the rows without which it stays off.</summary>
internal sealed class ThreeDayPackSchedule : ISchedule, IContentCheck
{
    private const string Sheet = "PackDefinition";

    public IEnumerable<ScheduleEntry> OpenAt(DateTime time, GameContent content) =>
        SuperValue3DayPackManager.IsSellingDay(time) && !MissingPacks(content).Any()
            ? [new ScheduleEntry("SuperValue3DayPack", TimeUtils.GetNextTargetWeekDay(time, DayOfWeek.Wednesday))]
            : [];

    public void Run(GameContent content, FaultList faults)
    {
        // Content without the sheet has no packs at all.
        if (!content.Rows(Sheet).Any())
            return;
        foreach (string id in MissingPacks(content))
            faults.Add(Path.Combine(content.Folder, "tables", Sheet), 1, 1, $"the three-day pack needs the row {id} with the status 0");
    }

    private static IEnumerable<string> MissingPacks(GameContent content) =>
        SuperValue3DayPackManager.PackIds.Except(
            from each in content.Rows(Sheet)
            where each.Sheet.Text(each.Row, "status") is "0" or ""
            select each.Sheet.Text(each.Row, "id")
        );
}
