namespace Zuvivi.Collections;

/// <summary>The save record of which items were discovered.</summary>
[Pending]
public sealed partial class SaveData_ObjectDefState : PendingRecord
{
    public static SaveData_ObjectDefState GetSaveDataObject() => new();

    [Pending] public static void InitObjectDefStateFromSaveData(SaveData_ObjectDefState record) { }
}
