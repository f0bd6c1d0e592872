namespace Zuvivi.Offers;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class DailyLimitPackManager
{
    public void UpdateUIInfoPerSecond()
    {
        if (!IsRefreshedToday && IsWon("Level_1_3"))
            UpdatePackState(true);
    }
}
