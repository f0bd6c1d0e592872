namespace Zuvivi.Persistence;

/// <summary>
/// Many features' small state in one JSON string of the player's record: a section for each, and some separately owned strings.
/// Sections that aren't loaded in a run are carried over unchanged.
/// </summary>
public sealed partial class CustomSaveData
{
    /// <summary>Ends the key under which a text that can't be read is kept.</summary>
    internal const string UnreadableEnding = "_unreadable";

    private const int ShortestText = 30;

    private static readonly string[] unusedKeys =
    [
        "scoreOfEventScore",
        "pointsOfIntegralActivity",
        "levelHomeBakeUpData",
        "activeGUID",
        "ownActiveGoldTicket",
        "blackFridayPackData",
        "worldCup2022Data",
        "dataOfIntegralActivity",
        "playerCompleteRecordOfIntegralActivity",
        "pushPackData",
        "playerAlreadyOffsetMapData",
    ];

    private readonly Dictionary<string, Recorder> recorders = [];
    private Dictionary<string, object?> onLoadDataDict = [];
    private string jsonData = "";

    /// <summary>The app version up to which mails with update rewards were handled.</summary>
    public string updateRewardMailRecord { get; set; } = "";

    /// <summary>The app version up to which mails that remind of updates were handled.</summary>
    public string updateReminderMailRecord { get; set; } = "";

    /// <summary>True once the custom save was loaded in this run.</summary>
    public static bool isParseOver
    {
        get => My.IsParseOver;
        private set => My.IsParseOver = value;
    }

    private static State My => Session.Of<State>();

    public static CustomSaveData GetInstance() => My.Instance;

    /// <summary>A section, made and loaded on first use; null when the key belongs to another class.</summary>
    public T? GetRecorder<T>(string recordKey)
        where T : Recorder, new()
    {
        if (!recorders.TryGetValue(recordKey, out var recorder))
        {
            recorder = new T();
            recorder.OnDataLoad(onLoadDataDict);
            recorders[recordKey] = recorder;
        }
        return recorder as T;
    }

    public void OnLoad(SaveData_PlayerData playerData)
    {
        jsonData = playerData.customSaveDataJson;
        if (jsonData.Length == 0)
        {
            Session.Log.Info("-- CustomSaveData is not right!! We try reset it");
            playerData.customSaveDataJson = jsonData = GetDataJson();
        }
        onLoadDataDict = Parse(jsonData);
        updateRewardMailRecord = ServerUtils.GetString(onLoadDataDict, "updateRewardMailRecord");
        updateReminderMailRecord = ServerUtils.GetString(onLoadDataDict, "updateReminderMailRecord");
        foreach (var (key, read, _) in Game.PlayerTexts)
            Hand(key, read);
        OnDataLoad(onLoadDataDict);
        isParseOver = true;
    }

    public void OnSave(SaveData_PlayerData playerData) => playerData.customSaveDataJson = GetDataJson();

    /// <summary>The current state as JSON, merged over what was loaded.</summary>
    public string GetDataJson()
    {
        var dict = jsonData.Length > ShortestText ? Parse(jsonData) : [];
        dict["updateRewardMailRecord"] = updateRewardMailRecord;
        dict["updateReminderMailRecord"] = updateReminderMailRecord;
        foreach (var (key, _, write) in Game.PlayerTexts)
            dict[key] = write();
        RemoveUnusedKey(dict);
        OnDataSave(dict);
        // Sections load on first use, and leave what they can't read in the loaded dictionary.
        foreach (var (key, text) in onLoadDataDict.Where(static entry => entry.Key.EndsWith(UnreadableEnding, StringComparison.Ordinal)))
            dict[key] = text;
        return Json.Write(dict);
    }

    public void OnDataLoad(Dictionary<string, object?> dict)
    {
        // A section that loads may ask for another one, which then loads by itself.
        foreach (var recorder in recorders.Values.ToArray())
            recorder.OnDataLoad(dict);
        QVSaveLoad.Steps.SectionsLoaded();
        PlayerRecorder.Instance.InitRecorder();
    }

    public void OnDataSave(Dictionary<string, object?> dict)
    {
        foreach (var recorder in recorders.Values.ToArray())
            recorder.OnDataSave(dict);
    }

    public static void RemoveUnusedKey(Dictionary<string, object?> dict)
    {
        foreach (string key in unusedKeys)
            dict.Remove(key);
    }

    /// <summary>Starts all sections anew.</summary>
    public static void Clear()
    {
        My.Instance = new CustomSaveData();
        My.Instance.OnLoad(new SaveData_PlayerData());
    }

    // A text that can't be read must not keep the player from the game: all sections start empty, and the text stays.
    private Dictionary<string, object?> Parse(string text)
    {
        try
        {
            return Json.ReadDict(text);
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "The custom save can't be read.");
            var dict = new Dictionary<string, object?> { ["unreadable"] = text };
            jsonData = Json.Write(dict);
            return dict;
        }
    }

    // An unreadable string affects only its own feature.
    private void Hand(string key, Action<string> parse)
    {
        string text = ServerUtils.GetString(onLoadDataDict, key);
        try
        {
            parse(text);
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "A text of the custom save can't be read: " + key);
            var kept = Parse(jsonData);
            kept[key + UnreadableEnding] = text;
            jsonData = Json.Write(kept);
        }
    }

    private sealed class State
    {
        public CustomSaveData Instance = new();
        public bool IsParseOver;
    }
}
