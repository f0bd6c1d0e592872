namespace Zuvivi.Foundation;

// The game itself doesn't call these.
public static partial class QVSyncUtils
{
    public static List<T> TryDeserializeSyncObjectList<T>(QVSyncObject? tree, int key)
        where T : QVSyncObject, new()
    {
        var list = new List<T>();
        if (tree is null || !tree.HasKey(key))
            return list;
        var nested = tree.GetSyncObjectReference(key);
        for (int i = 0; i < nested.Count; i++)
            list.Add(nested.GetSyncObject<T>(i));
        return list;
    }
}
