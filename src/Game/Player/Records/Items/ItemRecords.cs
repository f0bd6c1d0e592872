/*
 * Moves lists of SaveData_DrawnObject between records and their two saved forms, sync objects in
 * Export and Import and bytes in Write and Read; a null list is saved as an empty one.
 */
namespace Zuvivi.Player;

/// <summary>Lists of items in save records.</summary>
internal static class ItemRecords
{
    /// <summary>Items by their guids.</summary>
    public static QVSyncObject Export(List<SaveData_DrawnObject>? items)
    {
        var list = new QVSyncObject(items?.Count ?? 0);
        foreach (var item in items ?? [])
            list.AddByGuid(item.m_guid, item.Export());
        return list;
    }

    /// <summary>All items of a list in their order, whatever their keys.</summary>
    public static List<SaveData_DrawnObject> Import(QVSyncObject list) =>
        [.. list.NestedObjects().Where(item => !item.IsEmpty()).Select(item => new SaveData_DrawnObject(item))];

    public static void Write(QVBinaryWriter writer, List<SaveData_DrawnObject>? items)
    {
        // The count goes first because nothing marks the end of the list: Read takes exactly as
        // many items as it says.
        writer.Write(items?.Count ?? 0);
        foreach (var item in items ?? [])
            item.Write(writer);
    }

    public static List<SaveData_DrawnObject> Read(QVBinaryReader reader)
    {
        int count = reader.ReadCount();
        var items = new List<SaveData_DrawnObject>();
        for (int i = 0; i < count; i++)
            items.Add(new SaveData_DrawnObject(reader));
        return items;
    }
}
