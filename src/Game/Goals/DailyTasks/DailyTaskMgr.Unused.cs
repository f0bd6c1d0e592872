namespace Zuvivi.Goals;

// The game itself doesn't call these.
public sealed partial class DailyTaskMgr
{
    public static bool CheckDailyQuestOver() => Game.DailyQuestManager?.CurrentDurationAllOver() == true;

    // Developer hooks without effect.
    public static void DebugCompleteTask() { }

    public static void DebugResetData() { }
}
