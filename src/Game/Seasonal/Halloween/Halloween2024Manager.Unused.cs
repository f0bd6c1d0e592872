namespace Zuvivi.Seasonal;

// The game itself doesn't call these.
public sealed partial class Halloween2024Manager
{
    /// <summary>A hook for testers that does nothing in this activity.</summary>
    public static void DebugCompleteDayTask(int day) { }
}
