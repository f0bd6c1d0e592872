namespace Zuvivi.Events;

/// <summary>The live events.</summary>
[Pending]
public static partial class KXEventManager
{
    /// <summary>Adds what the running event keeps to the records of a level that is being saved.</summary>
    public static void OnSaveLevel(Level level, OrderedDictionary<string, IBinarySerialization> records, SaveData_Level record, bool isAutoSave)
    {
    }
}
