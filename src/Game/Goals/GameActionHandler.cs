namespace Zuvivi.Goals;

/// <summary>Tells goals and tasks what happens to items.</summary>
public static partial class GameActionHandler
{
    [Pending] public static void RegisterAction(GameActionTypeID kind, DrawnObject? target) { }
    [Pending] public static void RegisterAction_DailyTask(GameActionTypeID kind, DrawnObject? target, int amount) { }
}
