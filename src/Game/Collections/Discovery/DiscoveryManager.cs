namespace Zuvivi.Collections;

/// <summary>The book of an event.</summary>
[Pending]
public static partial class DiscoveryManager
{
    [Pending] public static void PreCalc() { }

    public static void TryItemDiscovered_Event(DrawnObject item)
    {
    }

    [Pending] public static void OnStart() { }

    /// <summary>Whether there is a book to look into.</summary>
    [Pending] public static bool IsOpen => false;

    [Pending] public static void OpenDiscoveryMenu(MatchObjectDefinition definition) { }
    [Pending] public static void LoadEventDiscovery(string levelID) { }
}
