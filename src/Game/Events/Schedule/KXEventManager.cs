namespace Zuvivi.Events;

/// <summary>The live events.</summary>
[Pending]
public static partial class KXEventManager
{
    [Pending] public static void GetGoalReward() { }
    [Pending] public static bool IsRunning(string eventName) => false;

    /// <summary>Adds what the running event keeps to the records of a level that is being saved.</summary>
    public static void OnSaveLevel(Level level, OrderedDictionary<string, IBinarySerialization> records, SaveData_Level record, bool isAutoSave)
    {
    }

    /// <summary>The event that a level belongs to; "" for none.</summary>
    public static string GetCurrentEventNameInLevel() => "";

    [Pending] public static string GetLevelID(string eventName) => "";

    public static string GetEventNameByLevelID(string levelID) => "";

    /// <summary>Some maps of an event change with its days.</summary>
    public static string GetNewMapPath(string mapPath, string levelID) => mapPath;

    [Pending] public static void UpdateStatePerSecond() { }
    [Pending] public static void RequestConfig() { }
    [Pending] public static void UpdateStateFiveSecond() { }
    [Pending] public static void UpdataStateOnLevelLoad() { }
    [Pending] public static void UpdataStateInLevel() { }
    [Pending] public static void TryReloadEvent() { }
}
