/*
 * Carries loot as two lists: template names, and complete item records that keep their own state.
 * Export and Import use a sync object, Write and Read a binary form that spells the names out, and
 * Backup and Restore a shorter one that replaces each known name with its definition's number.
 * GetMessage and Parse handle the dictionary form. Each form delegates the item records to the
 * matching method of SaveData_DrawnObject, so the pairs must not be mixed.
 */
namespace Zuvivi.Player;

/// <summary>The save record of a bag of loot: ids of items to make, and items to bring back as they were.</summary>
public sealed class SaveData_LootBundle : ISyncObject
{
    // 2  saved items beside the ids
    public const int Format = 2;

    // 3  followed by the ids that this game doesn't know, which have no number; written only with such ids
    private const int NamedStreamVersion = 3;

    public List<string>? m_lootTemplateNames;
    public List<SaveData_DrawnObject>? m_instanceLoot;

    public SaveData_LootBundle() { }

    public SaveData_LootBundle(QVBinaryReader reader) => Read(reader);

    public SaveData_LootBundle(QVSyncObject sync) => Import(sync);

    public bool HasLoot => m_lootTemplateNames is { Count: > 0 } || m_instanceLoot is { Count: > 0 };

    public QVSyncObject Export()
    {
        var sync = new SyncData_LootBundle();
        // A null list leaves its key out, while an empty one is exported as an empty list.
        if (m_lootTemplateNames is not null)
            sync.TakeOver(SyncData_LootBundle.Keys.LootTemplateNames, QVSyncUtils.SerializeList(m_lootTemplateNames));
        if (m_instanceLoot is not null)
            sync.TakeOver(SyncData_LootBundle.Keys.LootInstances, QVSyncUtils.SerializeSyncObjectList(m_instanceLoot));
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        m_lootTemplateNames = QVSyncUtils
            .TryDeserializeList<string>(sync, (int)SyncData_LootBundle.Keys.LootTemplateNames)
            .ConvertAll(name => name ?? "");
        // Set before the early return, so a missing key gives an empty list and not null.
        m_instanceLoot = [];
        if (!sync.TryGetNested(SyncData_LootBundle.Keys.LootInstances, out var instances))
            return;
        for (int i = 0; i < instances.Count; i++)
            m_instanceLoot.Add(new SaveData_DrawnObject(instances.GetSyncObjectReference(i)));
    }

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(m_lootTemplateNames ?? []);
        writer.Write(m_instanceLoot?.Count ?? 0);
        foreach (var item in m_instanceLoot ?? [])
            item.Write(writer);
    }

    public void Read(QVBinaryReader reader)
    {
        int format = reader.Read<int>();
        m_instanceLoot = [];
        if (format < 1)
            return;
        m_lootTemplateNames = reader.ReadList<string>();
        // Format 1 ends after the names, so reading a count here would run into whatever follows
        // the bundle.
        if (format < 2)
            return;
        int count = reader.ReadCount();
        for (int i = 0; i < count; i++)
            m_instanceLoot.Add(new SaveData_DrawnObject(reader));
    }

    public void Backup(QVBinaryWriter writer)
    {
        // Collects the names without a definition, which have no number to be stored under. Empty
        // names are left out, so they are written only as 0 below and don't come back.
        var unknown = m_lootTemplateNames?.FindAll(static name => name.Length > 0 && !MatchObjectDefinition.ContainsKey(name)) ?? [];
        writer.Write((sbyte)(unknown.Count > 0 ? NamedStreamVersion : Format));
        writer.Write(m_lootTemplateNames?.Count ?? 0);
        // An unknown name holds its place with a 0. For example, B (unknown) and A (number 12)
        // give version 3, count 2, the numbers 0 and 12, then the items, then the list with B.
        // Restore skips the 0, finds A by 12 and appends B last, so the order becomes A, B.
        foreach (string name in m_lootTemplateNames ?? [])
            writer.Write(MatchObjectDefinition.GetDefinition(name)?.Code ?? 0);
        writer.Write(m_instanceLoot?.Count ?? 0);
        foreach (var item in m_instanceLoot ?? [])
            item.WriteStream(writer);
        if (unknown.Count > 0)
            writer.Write(unknown);
    }

    public void Restore(QVBinaryReader reader)
    {
        sbyte version = reader.Read<sbyte>();
        int names = reader.ReadCount(sizeof(int));
        m_lootTemplateNames = [];
        for (int i = 0; i < names; i++)
        {
            int code = reader.Read<int>();
            // Zero and numbers that have no entry are dropped, so the list can end up shorter than
            // the stored count.
            if (code > 0 && MatchObjectDefinition.ObjCodeDict.TryGetValue(code, out string? name))
                m_lootTemplateNames.Add(name);
        }
        m_instanceLoot = [];
        // Version 1 holds only the numbers; the item records came with version 2.
        if (version < 2)
            return;
        int count = reader.ReadCount();
        for (int i = 0; i < count; i++)
        {
            var item = new SaveData_DrawnObject();
            item.ReadStream(reader);
            m_instanceLoot.Add(item);
        }
        // The unknown names lie behind the item records, so they can be read only after all of
        // those.
        if (version >= NamedStreamVersion)
            m_lootTemplateNames.AddRange(reader.ReadList<string>());
    }

    public Dictionary<string, object?> GetMessage()
    {
        var dict = new Dictionary<string, object?> { ["loots"] = m_lootTemplateNames };
        // The key is left out when there are no items, and Parse reads a missing key as an empty
        // array.
        if (m_instanceLoot is { Count: > 0 })
            dict["ins"] = m_instanceLoot.ConvertAll(item => item.GetMessage());
        return dict;
    }

    public static SaveData_LootBundle? Parse(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return null;
        var dict = SaveRecord.Dict(text);
        // Without "loots" the JSON text null is parsed, which leaves that list null, while a
        // missing "ins" counts as an empty array.
        return new SaveData_LootBundle
        {
            m_lootTemplateNames = Json.Read<List<string>>(ServerUtils.GetString(dict, "loots", "null")),
            m_instanceLoot = SaveRecord.ParseList(ServerUtils.GetString(dict, "ins", "[]"), SaveData_DrawnObject.Parse),
        };
    }
}
