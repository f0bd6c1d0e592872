using Values = System.Collections.Generic.Dictionary<string, object?>;

namespace Zuvivi.Events;

// The game itself doesn't call these.
public static partial class KXEventManager
{
    public static Values? mainConfig => My.MainConfig;

    /// <summary>Forgets the records and configurations of all current events.</summary>
    public static void ResetAllKXEvent()
    {
        foreach (string name in GetAllEventName())
            EventRecorder.DeleteData(name);
        ClearCurrentList();
        My.MainConfig = null;
        My.Past.Clear();
    }
}
