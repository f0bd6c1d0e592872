namespace Zuvivi.Goals;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class DailyTaskMgr
{
    public static bool CheckDailyQuestOver() => Game.DailyQuestManager?.CurrentDurationAllOver() == true;

    // Developer hooks without effect.
    public static void DebugCompleteTask() { }

    public static void DebugResetData() { }
}
