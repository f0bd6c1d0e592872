namespace Zuvivi.Goals;

// The game itself doesn't call these.
public static partial class QVDailyChestsManager
{
    public static bool IsEnable() => true;
}
