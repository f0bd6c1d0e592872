namespace Zuvivi.Goals;

public sealed partial class DailyQuestManager
{
    [Pending] public void BuyVip() { }
}
