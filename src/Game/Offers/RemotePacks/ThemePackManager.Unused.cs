namespace Zuvivi.Offers;

// The game itself doesn't call these.
public sealed partial class ThemePackManager
{
    public void UpdateUIInfoPerSecond()
    {
        if (!IsRefreshedToday && IsWon("Level_1_3"))
            UpdatePackState(true);
    }
}
