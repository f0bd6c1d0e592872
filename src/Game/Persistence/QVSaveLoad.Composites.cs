using Records = System.Collections.Generic.OrderedDictionary<string, Zuvivi.Persistence.IBinarySerialization>;

namespace Zuvivi.Persistence;

// Groups of records that are saved together.
public static partial class QVSaveLoad
{
    public static void SaveEssentials()
    {
        if (!IsOutdated)
            Save(GetEssentialSaveObjects());
    }

    /// <summary>Saves the camp with everything of the player.</summary>
    public static void SaveCamp(Level camp, bool upload)
    {
        if (IsOutdated)
            return;
        var records = GetAllOfPlayer(camp);
        if (!TryAddLevel(records, camp, isAwaited: true))
            return;
        records[GetLevelStatsFileName(camp.ID)] = camp.Data!.GetSaveDataObject();
        if (camp.GetHomeStatsSaveDataObject() is { } homeStats)
            records[GetCampStatsFileName(camp.ID)] = homeStats;
        Save(records);
        if (upload)
        {
            Steps.LevelSaved(camp.ID);
            Steps.CampUploaded();
        }
    }

    /// <summary>Saves a level with everything of the player.</summary>
    public static void SaveLevel(Level level)
    {
        if (TrySaveLevel(level, isAutoSave: false))
            Steps.LevelSaved(level.ID);
    }

    /// <summary>Saves the current level and the player, as if the game could end at any moment.</summary>
    /// <param name="isAwaited">False when nothing that follows depends on it.</param>
    public static void AutoSaveLevel(bool isAwaited = true)
    {
        if (Game.CurrentLevel is { } level)
            TrySaveLevel(level, isAutoSave: true, isAwaited);
    }

    private static bool TrySaveLevel(Level level, bool isAutoSave, bool isAwaited = true)
    {
        if (IsOutdated)
            return false;
        var records = GetAllOfPlayer(level);
        if (!TryAddLevel(records, level, isAwaited))
            return false;
        Steps.CompleteLevel(level, records, (SaveData_Level)records[GetLevelFileName(level.ID)], isAutoSave);
        records[GetLevelStatsFileName(level.ID)] = level.Data!.GetSaveDataObject();
        AddRestOfBroughtItems(records, level);
        Save(records, isAwaited);
        return true;
    }

    // Elves are a separate record. A level saved without it would have lost the eggs and not yet have the elf.
    private static Records GetAllOfPlayer(Level level)
    {
        if (level.LoadComplete)
            OwnedMonsterManager.UpdateAllOwnedMonsterDataFromCurrentLevel();
        return GetEssentialSaveObjects();
    }

    /// <summary>
    /// Tells that the first so many items that waited for the event level were dropped in it. The next save of the level,
    /// which holds them, takes them off the list.
    /// </summary>
    public static void ItemsWereBroughtIntoEvent(Level level, int count) => My.Brought = (level.ID, count);

    private static void AddRestOfBroughtItems(Records records, Level level)
    {
        if (My.Brought.Count == 0 || My.Brought.LevelId != level.ID)
            return;
        var rest = LoadBringEventLevelData()?.m_drawnObjectsData?.Skip(My.Brought.Count).ToList();
        records[BringEventLevel] = rest is { Count: > 0 } ? new SaveData_BringEventLevel { m_drawnObjectsData = rest } : new ClearedFile();
        My.Brought = default;
    }

    // If the level can't be saved, the player's record is saved without it, and the failure is reported.
    private static bool TryAddLevel(Records records, Level level, bool isAwaited)
    {
        if (level.Data is { Saves: false })
        {
            Save(records, isAwaited);
            return false;
        }
        SaveData_Level? record = null;
        try
        {
            record = level.GetSaveDataObject();
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "The record of a level can't be built: " + level.ID);
        }
        if (record is null)
        {
            Session.Log.Warning("Saved without the level: " + level.ID);
            Save(records, isAwaited);
            return false;
        }
        records[GetLevelFileName(level.ID)] = record;
        AddClearedWithLevel(records, level);
        return true;
    }
}
