namespace Zuvivi.Tools.Contents;

/// <summary>A feature's part of "contentkit calendar". Every class that implements this is found and asked.</summary>
internal interface ISchedule
{
    /// <summary>What is open at a time, for a player past the first weeks.</summary>
    IEnumerable<ScheduleEntry> OpenAt(DateTime time, GameContent content);
}
