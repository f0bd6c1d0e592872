using Records = System.Collections.Generic.OrderedDictionary<string, Zuvivi.Persistence.IBinarySerialization>;

namespace Zuvivi.Persistence;

// What the game saves together.
public static partial class QVSaveLoad
{
    public static void SaveEssentials()
    {
        if (!Game.temp_DontSaveData)
            Save(GetEssentialSaveObjects());
    }

    /// <summary>Saves the camp with everything of the player.</summary>
    public static void SaveCamp(Level camp, bool upload)
    {
        var records = GetEssentialSaveObjects();
        if (!TryAddLevel(records, camp))
            return;
        records[GetLevelStatsFileName(camp.ID)] = camp.Data!.GetSaveDataObject();
        if (camp.GetHomeStatsSaveDataObject() is { } homeStats)
            records[GetCampStatsFileName(camp.ID)] = homeStats;
        Save(records);
        if (!Game.UseRewardContainer)
            ClearBringHomeData();
        if (upload)
        {
            Level_StatsList.SendLevelID(camp.ID);
            ServerManager.SendAutoSaveInfo();
        }
    }

    /// <summary>Saves a level with everything of the player.</summary>
    public static void SaveLevel(Level level)
    {
        var records = GetEssentialSaveObjects();
        if (!TryAddLevel(records, level))
            return;
        KXEventManager.OnSaveLevel(level, records, (SaveData_Level)records[GetLevelFileName(level.ID)], false);
        records[GetLevelStatsFileName(level.ID)] = level.Data!.GetSaveDataObject();
        Save(records);
        Level_StatsList.SendLevelID(level.ID);
    }

    /// <summary>Saves the current level and the player, quickly and often.</summary>
    public static void AutoSaveLevel()
    {
        if (Game.CurrentLevel is not { } level)
            return;
        var records = new Records { [PLAYER] = SaveData_PlayerData.GetSaveDataObject() };
        if (!TryAddLevel(records, level))
            return;
        KXEventManager.OnSaveLevel(level, records, (SaveData_Level)records[GetLevelFileName(level.ID)], true);
        records[GetLevelStatsFileName(level.ID)] = level.Data!.GetSaveDataObject();
        Save(records);
    }

    // What the player has must not wait for a level that can't be saved: that is saved without it, and reported.
    private static bool TryAddLevel(Records records, Level level)
    {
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
            Save(records);
            return false;
        }
        records[GetLevelFileName(level.ID)] = record;
        return true;
    }
}
