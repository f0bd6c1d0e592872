namespace Zuvivi.Goals;

// Members of the agreed interface that the game itself doesn't use.
public static partial class QVDailyChestsManager
{
    public static bool IsEnable() => true;
}
