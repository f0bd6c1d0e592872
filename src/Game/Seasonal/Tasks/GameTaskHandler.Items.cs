namespace Zuvivi.Seasonal;

public static partial class GameTaskHandler
{
    [Pending] public static void TryTriggerAction(GameActionTypeID id, DrawnObject? target) { }
    [Pending] public static void TryTriggerAction(GameActionTypeID id, MatchObjectDefinition target) { }
    [Pending] public static void TryTriggerAction(GameActionTypeID id, TaskActivity activity, int value, bool isTotal) { }
}
