namespace Zuvivi.Foundation;

// The game itself doesn't call these.
public partial class QVSyncObject
{
    /// <summary>Whether the key is present; the nested tree is copied when it is.</summary>
    public bool TryGetSyncObject<T>(SyncKey key, out T nested)
        where T : QVSyncObject, new()
    {
        nested = GetSyncObject<T>(key);
        return HasKey(key);
    }

    /// <summary>Deep copies of all nested trees, in stored order.</summary>
    public List<T> GetUnorderedList<T>()
        where T : QVSyncObject, new() => [.. _data.Values.OfType<SyncTree>().Select(nested => new T { _data = nested.DeepCopy() })];
}
