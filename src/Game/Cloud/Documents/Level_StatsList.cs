namespace Zuvivi.Cloud;

/// <summary>The cloud document of all level statistics, by level id.</summary>
public sealed class Level_StatsList : MapDocument
{
    public const string CollectionName = "level_stats_list";

    public static Level_StatsList Instance => GetMessage<Level_StatsList>(CollectionName)!;

    /// <summary>Uploads the statistics of one level.</summary>
    public static void SendLevelID(string levelID)
    {
        if (
            ServerManager.IsCanSend()
            && !ChallengeActiveManager.IsActiveLevel(levelID)
            && LevelDataManager.LevelData.TryGetValue(levelID, out var level)
            && QVSaveLoad.GetSaveStream(level.GetSaveDataObject()) is { } stream
        )
        {
            Instance.UpdateField(levelID, levelID, stream);
        }
    }

    /// <summary>Adds the statistics to the records of a restore.</summary>
    public static void SaveLevelList(OrderedDictionary<string, IBinarySerialization> records) => AddStats(records, Instance.Data);

    public override string GetMessageName() => CollectionName;

    public override string ToJson() => Json.Write(Data);

    public override void SyncLocal()
    {
        Data = LocalStats();
        is_SyncData = false;
    }

    /// <summary>The saved statistics of the camp and of every played level, as compact streams; also of those that only a newer game has.</summary>
    internal static Dictionary<string, object?> LocalStats()
    {
        var played = LevelDataManager
            .LevelData.Values.Where(static level => level.IsUnLock && level.TimesPlayed > 0)
            .Select(static level => level.LevelID);
        var unknown = QVSaveLoad.LevelsWithStats.Where(static levelID => !LevelDataManager.LevelData.ContainsKey(levelID));
        var streams = new Dictionary<string, object?>();
        foreach (string levelID in played.Prepend(Level.LevelHomeID).Concat(unknown))
        {
            if (QVSaveLoad.LoadLevelStats(levelID) is { } stats)
                streams[levelID] = QVSaveLoad.GetSaveStream(stats);
        }
        return streams;
    }

    internal static void AddStats(OrderedDictionary<string, IBinarySerialization> records, Dictionary<string, object?> stats)
    {
        foreach (var (levelID, value) in stats)
        {
            // Level ids become file ids.
            if (!levelID.All(static c => char.IsAsciiLetterOrDigit(c) || c is '_' or '-'))
                throw new InvalidDataException("The cloud copy names a level that can't exist.");
            string text = Json.TextOf(value) ?? "";
            ServerManager.Put(
                records,
                QVSaveLoad.GetLevelStatsFileName(levelID),
                text.StartsWith('{') ? SaveData_LevelStats.Parse(text) : FromStream(new SaveData_LevelStats(), text)
            );
        }
    }
}
