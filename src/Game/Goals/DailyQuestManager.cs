namespace Zuvivi.Goals;

/// <summary>The quest ship's quests of the day.</summary>
[Pending]
public sealed partial class DailyQuestManager
{
    [Pending] public void OnEnterCamp(bool hasNoShip) { }
    [Pending] public void TryRefresh() { }
}
