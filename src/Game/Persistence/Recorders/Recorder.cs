namespace Zuvivi.Persistence;

/// <summary>A section of the custom save: some feature's small state, under a key of its own.</summary>
public abstract class Recorder
{
    /// <summary>Reads the section out of the whole custom save.</summary>
    public virtual void OnDataLoad(Dictionary<string, object?> dict) { }

    /// <summary>Writes the section into the custom save.</summary>
    public virtual void OnDataSave(Dictionary<string, object?> dict) { }

    /// <summary>
    /// A section's entries. One that can't be read starts empty, and its text is kept beside it: no section may keep the
    /// player from the game.
    /// </summary>
    protected static Dictionary<string, object?> ReadSection(Dictionary<string, object?> dict, string key)
    {
        string text = ServerUtils.GetString(dict, key);
        if (text.Length == 0)
            return [];
        try
        {
            return Json.ReadDict(text);
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "A section of the custom save can't be read: " + key);
            dict[key + CustomSaveData.UnreadableEnding] = text;
            UnreadableSaves.Keep(key, text);
            return [];
        }
    }

    /// <summary>A value that is stored as JSON text. One that can't be read is reported, and kept aside under a name.</summary>
    protected static T? ReadJson<T>(Dictionary<string, object?> values, string key, string nameAside)
        where T : class
    {
        string text = ServerUtils.GetString(values, key);
        try
        {
            return text.Length == 0 ? null : Json.Read<T>(text);
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "A value of the custom save can't be read: " + nameAside);
            if (UnreadableSaves.Keep(nameAside, text))
                values.Remove(key);
            return null;
        }
    }
}
