namespace Zuvivi.Worlds;

/// <param name="target">The item that something was done to.</param>
public delegate void ActionDelegate(GameActionTypeID kind, DrawnObject target);

/// <param name="target">None for what happens without an item, as a purchase.</param>
/// <param name="amount">1 for items; gems spent, power won.</param>
public delegate void ActionDelegate_DailyTask(GameActionTypeID kind, DrawnObject? target, int amount);

/// <summary>Broadcasts item and economy actions to the features that count them. Listeners are named methods, so that they can be unsubscribed.</summary>
public static class GameActionHandler
{
    private static State My => Session.Of<State>();

    /// <summary>Raised for item actions only.</summary>
    public static event ActionDelegate? OnAction
    {
        add => My.OnAction += value;
        remove => My.OnAction -= value;
    }

    /// <summary>Raised for all actions.</summary>
    public static event ActionDelegate_DailyTask? OnAction_DailyTask
    {
        add => My.OnAction_DailyTask += value;
        remove => My.OnAction_DailyTask -= value;
    }

    public static void RegisterAction(GameActionTypeID kind, DrawnObject target)
    {
        My.OnAction?.Invoke(kind, target);
        RegisterAction_DailyTask(kind, target, 1);
    }

    public static void RegisterAction_DailyTask(GameActionTypeID kind, DrawnObject? target, int amount) =>
        My.OnAction_DailyTask?.Invoke(kind, target, amount);

    private sealed class State
    {
        public ActionDelegate? OnAction;
        public ActionDelegate_DailyTask? OnAction_DailyTask;
    }
}
