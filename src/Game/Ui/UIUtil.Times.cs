namespace Zuvivi.Ui;

public static partial class UIUtil
{
    /// <summary>A time in its largest unit alone.</summary>
    [Pending] public static string GetTimespanString_OneUnit(TimeSpan span) => Timer.GetDisplayString((float)span.TotalSeconds, addLeadingZeros: false, 1);
}
