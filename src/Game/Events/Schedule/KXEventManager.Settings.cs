using Values = System.Collections.Generic.Dictionary<string, object?>;

namespace Zuvivi.Events;

// The configuration of single events.
public static partial class KXEventManager
{
    public const string eventItemNameExcelPath = "Event_ItemNameChange";

    public static string GetEventConfigJson(string eventName)
    {
        string[] keys = [$"{eventName}_{EventConfigRecorder.GetPlayerEventTag()}", eventName, eventName + "_A", "event_NewPlayer"];
        return keys.Select(RemoteConfig.Instance.TryGetRemoteConfig).FirstOrDefault(static text => text.Length > 0, "");
    }

    /// <summary>Puts an event into the current list, unless its settings are incomplete, and renews its record.</summary>
    public static void LoadEventConfig(ActiveInfo info)
    {
        if (ReadEventConfig(info.activeName) is not { } config)
            return;
        config["activeInfo"] = info;
        My.Current[info.activeName] = config;
        HandleUserData(info.activeName);
    }

    /// <summary>Makes the settings of an event readable that is no longer listed.</summary>
    /// <returns>False when it has no usable settings.</returns>
    public static bool LoadEventConfig(string eventName)
    {
        if (!My.Past.ContainsKey(eventName) && ReadEventConfig(eventName) is { } config)
            My.Past[eventName] = config;
        return My.Past.ContainsKey(eventName);
    }

    public static object? GetConfig(string eventName, string key) =>
        My.Current.GetValueOrDefault(eventName)?.GetValueOrDefault(key) ?? My.Past.GetValueOrDefault(eventName)?.GetValueOrDefault(key);

    /// <summary>A member of an event's configuration. Asked for as text, an object comes as its JSON.</summary>
    public static T? GetConfig<T>(string eventName, string key)
    {
        object? value = GetConfig(eventName, key);
        if (value is null or T)
            return value is T typed ? typed : default;
        if (Json.TextOf(value) is T text)
            return text;
        Session.Log.Error($"eventConfigDict[{eventName}][key] value type is not match.");
        return default;
    }

    /// <summary>Stores a run-time value with an event, until the list is rebuilt.</summary>
    public static void SetConfig(string eventName, string key, object? value)
    {
        My.Current.TryAdd(eventName, []);
        My.Current[eventName][key] = value;
    }

    /// <summary>A member of "mainSetting". It is converted at the first read and then kept, so callers must not change it.</summary>
    public static T? GetMainSetting<T>(string eventName, string key)
    {
        if (GetConfig(eventName, "mainSetting") is not Values settings || settings.GetValueOrDefault(key) is not { } value)
            return default;
        if (value is T typed)
            return typed;
        string text = value as string ?? Json.Write(value);
        if (text is T asText)
            return asText;
        var parsed = Parse<T>(text, $"setting {key} of {eventName}");
        if (parsed is not null)
            settings[key] = parsed;
        return parsed;
    }

    public static string GetMainSetting_String(string eventName, string key) => GetMainSetting<string>(eventName, key) ?? "";

    public static ActiveInfo? GetActiveInfo(string eventName) => GetConfig(eventName, "activeInfo") as ActiveInfo;

    public static KXEventType GetEventType(string eventName) => EventSettings.ToType(GetMainSetting_String(eventName, "type"));

    public static string GetLevelID(string eventName) => GetMainSetting_String(eventName, "levelID");

    public static string GetSubLevelID(string eventName) => GetMainSetting_String(eventName, "eventSubLevelID");

    /// <summary>What it costs to open this fog in the current event; 0 when gems don't open it.</summary>
    public static int GetCurrentUnlockCloudGem(FogGroupID fogGroup) =>
        GetConfig<Dictionary<string, int>>(GetCurrentEventNameInLevel(), "unlockCloudGems")?.GetValueOrDefault(fogGroup.ToString()) ?? 0;

    public static void LoadExcel()
    {
        var sheet = new ExcelTextDatabase(eventItemNameExcelPath);
        foreach (var row in sheet.Rows.Where(static row => row.HasColumnAndHasValue("originName")))
            My.ItemNames.TryAdd(
                row["originName"].ToString(),
                sheet.Headers.Where(row.HasColumnAndHasValue).ToDictionary(static header => header, header => row[header].ToString())
            );
    }

    /// <summary>Maps an item name to its replacement within an event.</summary>
    public static string GetItemNameFromDict(string eventName, string originName) =>
        My.ItemNames.GetValueOrDefault(originName)?.GetValueOrDefault(eventName) ?? originName;

    private static Values? ReadEventConfig(string eventName)
    {
        var check = new RemoteValue.GameCheck();
        var config = EventSettings.Read(GetEventConfigJson(eventName), check, static id => LevelDataManager.LevelData.ContainsKey(id));
        if (check.Faults.Count == 0)
            return config;
        ReportOnce($"The event {eventName} is left out: {string.Join("; ", check.Faults.Distinct())}");
        return null;
    }
}
