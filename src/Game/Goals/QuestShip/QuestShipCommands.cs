namespace Zuvivi.Goals;

/// <summary>Testers' commands for the quest ship.</summary>
internal static class QuestShipCommands
{
    [Command("wishes", "wishes 3: completes so many wishes of the sky ship, and leaves a new one open")]
    public static void CompleteWishes(int count)
    {
        var quests = Game.DailyQuestManager!;
        if (!quests.HasQuest)
            quests.ChooseNewQuest(false);
        for (int i = 0; i < count; i++)
        {
            quests.CompleteQuest();
            quests.ChooseNewQuest(false);
        }
    }
}
