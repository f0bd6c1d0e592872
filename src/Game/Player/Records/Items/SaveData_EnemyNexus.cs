/*
 * Keeps an enemy's template name and whether it has been spawned, and moves both between memory
 * and the stored forms. Export and Import go through a keyed sync object, Write and Read through a
 * binary form headed by an int format, Backup through one headed by a single signed byte, and
 * GetMessage fills a dictionary. The binary forms carry no field names, so a reader must take the
 * fields in the order they were written.
 */
namespace Zuvivi.Player;

/// <summary>The save record of a point on the board where an enemy appears.</summary>
public sealed class SaveData_EnemyNexus : ISyncObject
{
    public const int Format = 1;

    public string m_enemyTemplateName = "";
    public bool m_spawned;

    public SaveData_EnemyNexus() { }

    public SaveData_EnemyNexus(QVBinaryReader reader) => Read(reader);

    public SaveData_EnemyNexus(QVSyncObject sync) => Import(sync);

    public QVSyncObject Export()
    {
        var sync = new SyncData_EnemyNexus();
        sync.SetValue(SyncData_EnemyNexus.Keys.EnemyTemplateName, m_enemyTemplateName);
        sync.SetValue(SyncData_EnemyNexus.Keys.IsSpawned, m_spawned);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        // A null from the lookup becomes an empty name, so the writers never get null from an
        // import.
        m_enemyTemplateName = sync.GetString(SyncData_EnemyNexus.Keys.EnemyTemplateName) ?? "";
        m_spawned = sync.GetBool(SyncData_EnemyNexus.Keys.IsSpawned);
    }

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(m_enemyTemplateName);
        writer.Write(m_spawned);
    }

    public void Read(QVBinaryReader reader)
    {
        // With a format below 1 nothing after the number is read and both fields keep their
        // values.
        if (reader.Read<int>() < 1)
            return;
        m_enemyTemplateName = reader.Read<string>();
        m_spawned = reader.Read<bool>();
    }

    public void Backup(QVBinaryWriter writer)
    {
        // The header is an sbyte here but an int in Write, so Read can't take these bytes.
        writer.Write((sbyte)Format);
        writer.Write(m_enemyTemplateName);
        writer.Write(m_spawned);
    }

    public Dictionary<string, object?> GetMessage()
    {
        var dict = new Dictionary<string, object?>();
        ServerUtils.SendString(dict, "enemy", m_enemyTemplateName);
        ServerUtils.SendBool(dict, "spawned", m_spawned);
        return dict;
    }
}
