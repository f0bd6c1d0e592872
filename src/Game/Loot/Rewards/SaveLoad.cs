namespace Zuvivi.Loot;

/// <summary>Saves items that the player gained away from the place where they belong.</summary>
public static partial class SaveLoad
{
    /// <summary>A creature that becomes a reward forgets where it is.</summary>
    public static void ProcessRewardObjectForSave(DrawnObject obj)
    {
        if (obj is Monster monster)
            monster.m_currentLevelID = "";
    }

    /// <summary>Adds a new item to those that wait to be brought home.</summary>
    public static SaveData_DrawnObject? AddItemToSavedBringHomeRewards(string templateName) =>
        Make(templateName, AddItemToSavedBringHomeRewards);

    public static void AddItemToSavedBringHomeRewards(SaveData_DrawnObject item)
    {
        var record = QVSaveLoad.LoadBringHomeData() ?? new SaveData_BringHome();
        (record.m_drawnObjectsData ??= []).Add(item);
        record.BringLevelID = Game.CurrentLevel?.ID ?? "";
        Component_LevelLootWorldButton.CurrentLevelRewardCount = record.m_drawnObjectsData.Count;
        QVSaveLoad.SaveBringHomeData(record);
    }

    /// <summary>Adds a new item to those that wait to be brought into the event level.</summary>
    public static SaveData_DrawnObject? AddItemToSavedRewards_InEvent(string templateName) =>
        Make(templateName, AddItemToSavedRewards_InEvent);

    public static void AddItemToSavedRewards_InEvent(SaveData_DrawnObject item)
    {
        var record = QVSaveLoad.LoadBringEventLevelData() ?? new SaveData_BringEventLevel();
        (record.m_drawnObjectsData ??= []).Add(item);
        Component_LevelLootWorldButton.CurrentLevelRewardCount = record.m_drawnObjectsData.Count;
        QVSaveLoad.SaveBringEventLevel(record);
    }

    private static SaveData_DrawnObject? Make(string templateName, Action<SaveData_DrawnObject> add)
    {
        var item = MatchObjectDefinition.GetDefinition(templateName) is { } definition ? DrawnObject.Create_SaveData(definition) : null;
        if (item is not null)
            add(item);
        return item;
    }
}
