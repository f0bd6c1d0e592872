namespace Zuvivi.Cloud;

// How a cloud copy is read.
public sealed partial class QVCloudSaveManager
{
    /// <summary>A copy's files as texts, or null when it can't be read.</summary>
    public static Dictionary<string, string>? DeserializeSaveString(string json)
    {
        try
        {
            return Json.Read<Dictionary<string, string>>(json);
        }
        catch (Exception e)
        {
            Session.Log.Warning(e.Message);
            return null;
        }
    }

    /// <summary>Sorts a copy's files: packed texts are sync objects, anything else is a byte stream of older games.</summary>
    public static SplitSave SplitMigratedData(IReadOnlyDictionary<string, string> saveData)
    {
        var split = new SplitSave([], [], []);
        foreach (var (fileId, text) in saveData)
        {
            if (string.IsNullOrEmpty(text))
                continue;
            byte[] bytes = new byte[text.Length];
            if (!Convert.TryFromBase64String(text, bytes, out int length))
                split.Damaged.Add(fileId);
            else if (!QVSaveLoad.IsGZipped(bytes[..length]))
                split.ByteStreams.Add(fileId, bytes[..length]);
            else if (QVSaveLoad.Decompress(bytes[..length]) is not { } json || !QVSyncObject.TryRead(json, out var content))
                split.Damaged.Add(fileId);
            else if (!content.IsEmpty())
                split.SyncObjects.Add(fileId, content);
        }
        return split;
    }
}
