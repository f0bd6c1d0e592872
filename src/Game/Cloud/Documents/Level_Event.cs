namespace Zuvivi.Cloud;

/// <summary>The cloud document of the event levels, by level id.</summary>
public sealed class Level_Event : MapDocument
{
    public const string CollectionName = "level_event";

    private Action? dataCallback;

    public static Level_Event Instance => GetMessage<Level_Event>(CollectionName)!;

    public IEnumerable<string> LevelIDs => Data.Keys;

    public override string GetMessageName() => CollectionName;

    /// <summary>Reads the document; the callback runs once, after the next answer.</summary>
    public void RequestCallBack(Action callback)
    {
        Request();
        dataCallback = callback;
    }

    // Unless it was read first, the document would be written without the other events' levels.
    public override string? ToJson() => is_SyncData ? base.ToJson() : null;

    public override void SyncLocal()
    {
        if (!is_SyncData)
        {
            Request();
            return;
        }
        RemoveUnUsedData();
        if (Game.GameState == GameStateID.InLevel && Game.InAnEventArea && Game.CurrentLevel?.GetSaveDataObject() is { } record)
            SetLevel(Game.CurrentLevelID, record);
    }

    /// <summary>Puts a level's record into the next upload.</summary>
    public void SetLevel(string levelID, SaveData_Level record) => Data[levelID] = record.GetMessage();

    public override void Parse(string jsonStr)
    {
        is_SyncData = true;
        if (jsonStr.IsNullOrEmpty())
            return;
        Data = ReadMap(jsonStr);
        // The older form holds one level, with its name among its keys.
        if (Data.Remove("level_name", out object? name))
            Data = new() { [name as string ?? ""] = Data };
        var callback = dataCallback;
        dataCallback = null;
        callback?.Invoke();
    }

    /// <summary>An event level's record; null when the document lacks it or it is damaged.</summary>
    public SaveData_Level? OnSync(string levelID)
    {
        try
        {
            return SaveData_Level.Parse(ReadMap(Text(levelID)));
        }
        catch (System.Text.Json.JsonException e)
        {
            Session.Log.Warning($"The saved copy's record of {levelID} can't be read: {e.Message}");
            return null;
        }
    }

    private void RemoveUnUsedData()
    {
        if (KXEventManager.GetCurrentEventLevelIDs() is not { } current)
            return;
        foreach (string levelID in Data.Keys.Except(current).ToArray())
            Data.Remove(levelID);
    }
}
