namespace Zuvivi.Tools.Contents;

/// <summary>Something that is open until a time, or announced for it.</summary>
internal sealed record ScheduleEntry(string Name, DateTime Until, bool IsNotice = false);
