namespace Zuvivi.Goals;

/// <summary>The chest of the day.</summary>
public static partial class QVDailyChestsManager
{
    [Pending] public static void OnEnterCamp(bool isFirstLevelWon) { }

    [Pending] public static string DailyChestTemplateName => "";

    [Pending] public static void OnSave(SaveData_PlayerData record) { }
    [Pending] public static void OnLoad(SaveData_PlayerData record) { }
}
