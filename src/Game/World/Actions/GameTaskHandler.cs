namespace Zuvivi.Worlds;

/// <summary>Announces game actions to the task lists of activities. Subscribers decide what an action is worth.</summary>
public static class GameTaskHandler
{
    private static State My => Session.Of<State>();

    public static event Action<GameActionTypeID>? OnBaseAction
    {
        add => My.Base += value;
        remove => My.Base -= value;
    }

    /// <summary>Receives a count, and whether it is the new total rather than an increment.</summary>
    public static event Action<GameActionTypeID, int, bool>? OnCountAction
    {
        add => My.Count += value;
        remove => My.Count -= value;
    }

    public static event Action<GameActionTypeID, MatchObjectDefinition>? OnDefinitionAction
    {
        add => My.Definition += value;
        remove => My.Definition -= value;
    }

    /// <summary>Receives the activity, a value, and whether that is the new total.</summary>
    public static event Action<GameActionTypeID, TaskActivity, int, bool>? OnActivityAction
    {
        add => My.Activity += value;
        remove => My.Activity -= value;
    }

    public static void TryTriggerAction(GameActionTypeID id) => My.Base?.Invoke(id);

    public static void TryTriggerAction(GameActionTypeID id, int count, bool isTotal) => My.Count?.Invoke(id, count, isTotal);

    public static void TryTriggerAction(GameActionTypeID id, DrawnObject? target)
    {
        if (target.OrNone()?.Definition is { } definition)
            TryTriggerAction(id, definition);
    }

    public static void TryTriggerAction(GameActionTypeID id, MatchObjectDefinition target) => My.Definition?.Invoke(id, target);

    public static void TryTriggerAction(GameActionTypeID id, TaskActivity activity, int value, bool isTotal) =>
        My.Activity?.Invoke(id, activity, value, isTotal);

    private sealed class State
    {
        public Action<GameActionTypeID>? Base;
        public Action<GameActionTypeID, int, bool>? Count;
        public Action<GameActionTypeID, MatchObjectDefinition>? Definition;
        public Action<GameActionTypeID, TaskActivity, int, bool>? Activity;
    }
}
