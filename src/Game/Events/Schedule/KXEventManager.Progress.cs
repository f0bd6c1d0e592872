namespace Zuvivi.Events;

public static partial class KXEventManager
{
    /// <summary>How many levels of its ladder the event's score reaches.</summary>
    [Pending] public static int GetProgressMaxLevel(string eventName) => 0;

    /// <summary>The small progress widget of the event that the current level belongs to.</summary>
    [Pending] public static SceneObject? GetMiniProgressUIInLevel() => null;

    [Pending] public static void RefreshUI() { }
}
