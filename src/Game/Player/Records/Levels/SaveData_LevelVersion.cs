namespace Zuvivi.Player;

/// <summary>A header view of a saved level: the version of the map it was saved on.</summary>
public sealed class SaveData_LevelVersion : ISyncObject, IBinarySerialization
{
    public int version;

    public QVSyncObject Export()
    {
        var sync = new SyncData_LevelVersion();
        sync.SetValue(SyncData_LevelVersion.Keys.Version, version);
        return sync;
    }

    public void Import(QVSyncObject sync) => version = sync.GetInt(SyncData_LevelVersion.Keys.Version);

    /// <summary>Writes nothing: the head belongs to the level's own record.</summary>
    public void Write(QVBinaryWriter writer) { }

    public void Read(QVBinaryReader reader)
    {
        if (reader.Read<int>() >= 5)
            version = reader.Read<int>();
    }
}
