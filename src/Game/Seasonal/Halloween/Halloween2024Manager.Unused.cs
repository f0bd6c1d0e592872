namespace Zuvivi.Seasonal;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class Halloween2024Manager
{
    /// <summary>A hook for testers that does nothing in this activity.</summary>
    public static void DebugCompleteDayTask(int day)
    {
    }
}
