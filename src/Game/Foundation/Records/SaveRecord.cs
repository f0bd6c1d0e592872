using System.Globalization;

namespace Zuvivi.Foundation;

/// <summary>What all save records share: reports of formats they don't know, and lists in the JSON of cloud documents.</summary>
internal static class SaveRecord
{
    public static void ReportFormat(int format, object record) =>
        MyDebug.LogErrorSp($"Unsupported save format ({format}) when loading: {record.GetType().Name}");

    public static void ReportVersion(int version, object record, string before = "Restore ") =>
        MyDebug.LogErrorSp($"{before}Unsupported save format ({version}) when loading: {record.GetType().Name}");

    /// <summary>A number as cloud documents hold it: a text with two decimals.</summary>
    public static string Fixed(float value) => value.ToString("F2", CultureInfo.InvariantCulture);

    /// <summary>The name of a stored key: the enum's, or the key as it is.</summary>
    public static string KeyName<TKeys>(string itemKey)
        where TKeys : struct, Enum => Enum.TryParse<TKeys>(itemKey, out var key) ? key.ToString() : itemKey;

    /// <summary>A JSON object's entries.</summary>
    public static Dictionary<string, object?> Dict(string text) => Json.ReadDict(text);

    /// <summary>The records of a JSON list; elements that aren't records are skipped.</summary>
    public static List<T> ParseList<T>(string listText, Func<string, T?> parse)
        where T : class
    {
        var records = new List<T>();
        foreach (object? element in Json.Read<List<object?>>(listText) ?? [])
        {
            if (parse(Json.TextOf(element) ?? "") is { } record)
                records.Add(record);
        }
        return records;
    }

    /// <summary>
    /// Adds an element to a list that goes by guids: its key is the guid's low 32 bits. Readers don't look at the keys,
    /// so an element whose key is taken gets the next free one instead of replacing another.
    /// </summary>
    public static void AddByGuid(this QVSyncObject list, ulong guid, QVSyncObject element)
    {
        int key = unchecked((int)guid);
        while (list.HasKey(key))
            key = unchecked(key + 1);
        list.TakeOver(key, element);
    }

    /// <summary>Texts in their order.</summary>
    public static void SetTexts(this QVSyncObject sync, SyncKey key, List<string> texts) =>
        sync.TakeOver(key, QVSyncUtils.SerializeList(texts));

    /// <summary>The texts of a list; none when there is no such list.</summary>
    public static List<string> GetTexts(this QVSyncObject sync, SyncKey key) => sync.GetSyncObjectReference(key).GetStrings();

    public static void WriteTexts(this QVBinaryWriter writer, IReadOnlyCollection<string>? texts)
    {
        writer.Write(texts?.Count ?? 0);
        foreach (string text in texts ?? [])
            writer.Write(text);
    }

    /// <summary>Adds the texts that follow to a list.</summary>
    public static void ReadTexts(this QVBinaryReader reader, List<string> texts)
    {
        for (int count = reader.ReadCount(); count > 0; count--)
            texts.Add(reader.Read<string>());
    }

    public static void SetTexts<TKey>(this QVSyncObject sync, TKey key, List<string> texts)
        where TKey : struct, Enum => sync.SetTexts(SyncKey.Of(key), texts);

    public static List<string> GetTexts<TKey>(this QVSyncObject sync, TKey key)
        where TKey : struct, Enum => sync.GetTexts(SyncKey.Of(key));

    public static void Write(this QVBinaryWriter writer, ICompactRecord record, bool isCompact)
    {
        if (isCompact)
            record.Backup(writer);
        else
            record.Write(writer);
    }

    public static void WriteRecords(this QVBinaryWriter writer, IReadOnlyCollection<ICompactRecord> records, bool isCompact)
    {
        writer.Write(records.Count);
        foreach (var record in records)
            writer.Write(record, isCompact);
    }

    public static T ReadRecord<T>(this QVBinaryReader reader, bool isCompact)
        where T : ICompactRecord, new()
    {
        var record = new T();
        if (isCompact)
            record.Restore(reader);
        else
            record.Read(reader);
        return record;
    }

    public static List<T> ReadRecords<T>(this QVBinaryReader reader, bool isCompact)
        where T : ICompactRecord, new()
    {
        var records = new List<T>();
        for (int count = reader.ReadCount(); count > 0; count--)
            records.Add(reader.ReadRecord<T>(isCompact));
        return records;
    }
}
