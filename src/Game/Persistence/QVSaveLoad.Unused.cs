/*
 * Typed shortcuts save, load or clear single records through Save, Load and ClearGameData, and so
 * follow their rules for held-back and unwritten records. Another group picks the next upload from
 * the cloud manager's pending ids, one priority tier per call. The rest turns JSON into readable
 * text files in the data folder.
 */
namespace Zuvivi.Persistence;

// The game itself doesn't call these.
public static partial class QVSaveLoad
{
    public static void SaveObjectStates(SaveData_ObjectDefState record) => Save(record, OBJECT_STATES);

    public static void ClearTutorialData() => ClearGameData(TUTORIAL);

    public static void ClearHomeRewardListData() => ClearGameData(HomeRewardList);

    public static void ClearBattlePassActivity() => ClearGameData(Activity_BattlePass);

    public static void SaveAutoChooseShopPay(SaveData_AutoChooseShop record) => Save(record, Activity_AutoChooseShopPay);

    public static SaveData_AutoChooseShop? LoadAutoChooseShopPay() => Load<SaveData_AutoChooseShop>(Activity_AutoChooseShopPay);

    public static void ClearDailyActivity() => ClearGameData(Activity_DailyChestTask);

    public static void ClearAllCache() { }

    /// <summary>The type of the record that a file id holds.</summary>
    public static Type GetDataType(string fileId) => NewRecord(fileId).GetType();

    /// <summary>What waits to be uploaded, the most important first: core files, then the camp, then everything else.</summary>
    public static Dictionary<string, string> GetCloudPendingData(IEnumerable<string> except)
    {
        // The set is a copy, so taking out the excluded ids leaves the manager's own list as it
        // was. Without a manager it is empty.
        var ids = new HashSet<string>(cloudManager?.pendingData ?? []);
        ids.ExceptWith(except);
        // Only one tier goes out per call. With a core file, the camp and another level pending,
        // the first call packs the core file alone; once that is in except, the next packs the
        // camp, then the level.
        if (HasCoreFiles(ids))
            ids = ExtractCoreFiles(ids);
        else if (HasCamp(ids))
            ids = ExtractCamp(ids);
        return PackFiles(ids, true);
    }

    public static bool HasCoreFiles(HashSet<string> ids) => ids.Overlaps(coreFiles);

    public static HashSet<string> ExtractCoreFiles(HashSet<string> ids) => [.. ids.Intersect(coreFiles)];

    public static bool HasCamp(HashSet<string> ids) => ids.Contains(Level.LevelHomeID);

    public static HashSet<string> ExtractCamp(HashSet<string> ids) => HasCamp(ids) ? [Level.LevelHomeID] : [];

    /// <summary>A JSON text with its levels indented, for reading.</summary>
    public static string ConvertJsonString(string text)
    {
        try
        {
            using var document = System.Text.Json.JsonDocument.Parse(text);
            return System.Text.Json.JsonSerializer.Serialize(
                document,
                new System.Text.Json.JsonSerializerOptions { WriteIndented = true, IndentSize = Indent }
            );
        }
        catch (System.Text.Json.JsonException)
        {
            // Text that isn't valid JSON, an empty one included, comes back unchanged, so
            // PrintSaveDataToFile still writes it.
            return text;
        }
    }

    /// <summary>
    /// Only the last part of the key names the file: "a/b" becomes b.txt, as would "c/b".
    /// </summary>
    public static void PrintSaveDataToFile(string key, string text) =>
        QVFileHandler.Write(
            Path.Combine(DataFolder.Path, Path.GetFileName(key) + ".txt"),
            System.Text.Encoding.UTF8.GetBytes(ConvertJsonString(text))
        );
}
