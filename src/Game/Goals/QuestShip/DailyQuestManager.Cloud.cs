namespace Zuvivi.Goals;

// What the cloud copy needs.
public sealed partial class DailyQuestManager
{
    /// <summary>Adds the requested item, the reward and bonus counts and the bonus chance (in percent) from the quest's table row.</summary>
    [Pending] public void FillFromQuestData(SaveData_DailyQuest quest) { }
}
