namespace Zuvivi.Foundation;

// The text in which trees are stored and exchanged.
public partial class QVSyncObject
{
    public string WriteToJson() => SyncJson.Write(_data);

    /// <summary>The same text on pooled memory, which the caller gives back.</summary>
    internal TextBuffer WriteToBuffer() => SyncJson.WriteToBuffer(_data);

    public sealed override string ToString() => WriteToJson();

    /// <summary>
    /// Replaces the entries by those of the text. A text that isn't an object leaves an empty tree; one that is empty or
    /// cut off fails.
    /// </summary>
    public void ReadFromJson(string json) => _data = SyncJson.Read(json) as SyncTree ?? new SyncTree();

    /// <summary>Reads a text that must be an object, whole and well formed.</summary>
    public static bool TryRead(string json, out QVSyncObject tree)
    {
        tree = new QVSyncObject();
        try
        {
            if (SyncJson.Read(json) is not SyncTree data)
                return false;
            tree._data = data;
            return true;
        }
        catch (FormatException)
        {
            return false;
        }
    }
}
