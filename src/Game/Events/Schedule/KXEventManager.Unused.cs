using Values = System.Collections.Generic.Dictionary<string, object?>;

namespace Zuvivi.Events;

// Members of the agreed interface that the game itself doesn't use.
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
