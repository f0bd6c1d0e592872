namespace Zuvivi.Content;

/// <summary>The save record of the player's settings.</summary>
[Pending]
public sealed partial class SaveData_Settings : PendingRecord
{
    public static SaveData_Settings GetSaveDataObject() => new();
}
