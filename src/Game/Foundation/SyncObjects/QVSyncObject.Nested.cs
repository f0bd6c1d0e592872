namespace Zuvivi.Foundation;

// Trees within the tree.
public partial class QVSyncObject
{
    /// <summary>A deep copy of the nested tree; an empty one when the key is absent.</summary>
    public QVSyncObject GetSyncObject(SyncKey key) => GetSyncObject<QVSyncObject>(key);

    /// <summary>A new record tree with a deep copy of the nested one.</summary>
    public T GetSyncObject<T>(SyncKey key)
        where T : QVSyncObject, new()
    {
        var copy = new T();
        if (NestedAt(key) is { } nested)
            copy._data = nested.DeepCopy();
        return copy;
    }

    /// <summary>The nested tree itself: what is changed in it changes here. An absent one gives an empty tree of its own.</summary>
    public QVSyncObject GetSyncObjectReference(SyncKey key) => Wrap(NestedAt(key) ?? new SyncTree());

    public QVSyncObject GetSyncObjectReference<TKey>(TKey key)
        where TKey : struct, Enum => GetSyncObjectReference(SyncKey.Of(key));

    /// <summary>The nested tree itself when the key holds one, however empty.</summary>
    public bool TryGetNested<TKey>(TKey key, out QVSyncObject nested)
        where TKey : struct, Enum
    {
        bool found = _data.TryGetValue(SyncKey.Of(key).Text!, out object? value) && value is SyncTree;
        nested = found ? Wrap((SyncTree)value!) : new QVSyncObject();
        return found;
    }

    /// <summary>The nested trees themselves, in stored order, whatever their keys; other values are skipped.</summary>
    public IEnumerable<QVSyncObject> NestedObjects() => _data.Values.OfType<SyncTree>().Select(Wrap);

    private static QVSyncObject Wrap(SyncTree data) => new() { _data = data };

    private SyncTree? NestedAt(SyncKey key)
    {
        if (!_data.TryGetValue(key.Text!, out object? value))
            return null;
        if (value is SyncTree nested)
            return nested;
        Session.Log.Error(
            $"QVSyncObject tried to get an invalid nested object! key={key.Text} type={value?.GetType().Name} value={TextOf(value)}"
        );
        return null;
    }
}
