namespace Zuvivi.Foundation;

/// <summary>Lists and arrays in sync objects, under the keys "0", "1" and so on.</summary>
public static partial class QVSyncUtils
{
    public static QVSyncObject SerializeArray<T>(T[]? array) => SerializeList(array);

    public static QVSyncObject SerializeList<T>(IReadOnlyList<T>? list)
    {
        var tree = new QVSyncObject(list?.Count ?? 0);
        for (int i = 0; i < list?.Count; i++)
            tree.AddNext(list[i]);
        return tree;
    }

    public static QVSyncObject SerializeSyncObjectList<T>(IReadOnlyList<T>? list)
        where T : ISyncObject
    {
        var tree = new QVSyncObject(list?.Count ?? 0);
        for (int i = 0; i < list?.Count; i++)
            tree.TakeOverNext(list[i].Export());
        return tree;
    }

    /// <summary>The elements "0" up to the number of entries; a number that is missing gives the type's default.</summary>
    public static List<T?> TryDeserializeList<T>(QVSyncObject? tree, int key)
    {
        var list = new List<T?>();
        if (tree is null || !tree.HasKey(key))
            return list;
        var nested = tree.GetSyncObjectReference(key);
        for (int i = 0; i < nested.Count; i++)
            list.Add(nested.GetValue<T>(i));
        return list;
    }

    public static T?[] TryDeserializeArray<T>(QVSyncObject? tree, int key) => [.. TryDeserializeList<T>(tree, key)];
}
