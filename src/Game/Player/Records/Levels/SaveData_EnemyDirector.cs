/*
 * Keeps the progress of a level's enemy spawning: the two states, the counters for intervals and
 * waves, a time range and three timers. Export and Import use named keys and can cope with a
 * missing range or timer. Write and Read use a fixed order without names or presence flags, so
 * they need the whole set and must be changed together. The states are stored as numbers in the
 * sync form and as names in the binary one, which ties saved data to both the enums' values and
 * their spelling.
 */
namespace Zuvivi.Player;

/// <summary>The save record of what sends the enemies into a level.</summary>
public sealed class SaveData_EnemyDirector : ISyncObject
{
    public const int Format = 1;

    public EnemyDirectorSpawnStateID m_spawnState;
    public OnslaughtStateID m_onslaughtState;
    /// <summary>
    /// A span of time in seconds, unlike the counters below it, and so stored as a float in both
    /// forms.
    /// </summary>
    public float m_normalSpawnIntervalSeconds;
    public int m_numToSpawnThisInterval;
    public int m_totalSpawned_Normal;
    public int m_numSpawned_thisOnslaught;
    public int m_numSpawnedThisInterval;
    public int m_onslaughtWave;
    public int m_numToSpawnThisOnslaught;
    /// <summary>
    /// May be null after an import that lacked its key, as may the three timers below.
    /// </summary>
    public SaveData_RangeF? m_onslaughtTimeRange;
    public SaveData_Timer? m_spawnTimer;
    public SaveData_Timer? m_onslaughtTimer;
    public SaveData_Timer? m_onslaughtRapidSpawnTimer;
    public int m_initialSpawnPointItemLevelTotal;

    public SaveData_EnemyDirector() { }

    public SaveData_EnemyDirector(QVBinaryReader reader) => Read(reader);

    public SaveData_EnemyDirector(QVSyncObject sync) => Import(sync);

    /// <summary>
    /// The numbers go in unconditionally, zeros included. The range and the timers are nested
    /// objects and go in when they exist, so an absent key means there was none.
    /// </summary>
    public QVSyncObject Export()
    {
        var sync = new SyncData_EnemyDirector();
        // Stored by number: InSpawnZone goes in as 1. Renumbering the enum would change the
        // meaning of exported data, while renaming a member would not.
        sync.SetValue(SyncData_EnemyDirector.Keys.SpawnState, (int)m_spawnState);
        sync.SetValue(SyncData_EnemyDirector.Keys.OnslaughtState, (int)m_onslaughtState);
        sync.SetValue(SyncData_EnemyDirector.Keys.SpawnInterval, m_normalSpawnIntervalSeconds);
        sync.SetValue(SyncData_EnemyDirector.Keys.NumToSpawnThisInterval, m_numToSpawnThisInterval);
        sync.SetValue(SyncData_EnemyDirector.Keys.TotalSpawned, m_totalSpawned_Normal);
        sync.SetValue(SyncData_EnemyDirector.Keys.NumSpawnedThisOnslaught, m_numSpawned_thisOnslaught);
        sync.SetValue(SyncData_EnemyDirector.Keys.NumSpawnedThisInterval, m_numSpawnedThisInterval);
        sync.SetValue(SyncData_EnemyDirector.Keys.OnslaughtWave, m_onslaughtWave);
        sync.SetValue(SyncData_EnemyDirector.Keys.NumToSpawnThisOnslaught, m_numToSpawnThisOnslaught);
        if (m_onslaughtTimeRange is not null)
            sync.TakeOver(SyncData_EnemyDirector.Keys.OnslaughtTimeRange, m_onslaughtTimeRange.Export());
        if (m_spawnTimer is not null)
            sync.TakeOver(SyncData_EnemyDirector.Keys.SpawnTimer, m_spawnTimer.Export());
        if (m_onslaughtTimer is not null)
            sync.TakeOver(SyncData_EnemyDirector.Keys.OnslaughtTimer, m_onslaughtTimer.Export());
        if (m_onslaughtRapidSpawnTimer is not null)
            sync.TakeOver(SyncData_EnemyDirector.Keys.OnslaughtRapidSpawnTimer, m_onslaughtRapidSpawnTimer.Export());
        sync.SetValue(SyncData_EnemyDirector.Keys.InitialSpawnPointItemLevelTotal, m_initialSpawnPointItemLevelTotal);
        return sync;
    }

    /// <summary>
    /// Nested records are replaced when their key is present. Without it the field keeps what it
    /// held, which is null on a record that was just constructed.
    /// </summary>
    public void Import(QVSyncObject sync)
    {
        m_spawnState = (EnemyDirectorSpawnStateID)sync.GetInt(SyncData_EnemyDirector.Keys.SpawnState);
        m_onslaughtState = (OnslaughtStateID)sync.GetInt(SyncData_EnemyDirector.Keys.OnslaughtState);
        m_normalSpawnIntervalSeconds = sync.GetFloat(SyncData_EnemyDirector.Keys.SpawnInterval);
        m_numToSpawnThisInterval = sync.GetInt(SyncData_EnemyDirector.Keys.NumToSpawnThisInterval);
        m_totalSpawned_Normal = sync.GetInt(SyncData_EnemyDirector.Keys.TotalSpawned);
        m_numSpawned_thisOnslaught = sync.GetInt(SyncData_EnemyDirector.Keys.NumSpawnedThisOnslaught);
        m_numSpawnedThisInterval = sync.GetInt(SyncData_EnemyDirector.Keys.NumSpawnedThisInterval);
        m_onslaughtWave = sync.GetInt(SyncData_EnemyDirector.Keys.OnslaughtWave);
        m_numToSpawnThisOnslaught = sync.GetInt(SyncData_EnemyDirector.Keys.NumToSpawnThisOnslaught);
        m_initialSpawnPointItemLevelTotal = sync.GetInt(SyncData_EnemyDirector.Keys.InitialSpawnPointItemLevelTotal);
        // The range is built by its own sync constructor, and so are the timers, so their inner
        // keys are no concern of this class.
        if (sync.TryGetNested(SyncData_EnemyDirector.Keys.OnslaughtTimeRange, out var range))
            m_onslaughtTimeRange = new SaveData_RangeF(range);
        if (sync.TryGetNested(SyncData_EnemyDirector.Keys.SpawnTimer, out var spawn))
            m_spawnTimer = new SaveData_Timer(spawn);
        if (sync.TryGetNested(SyncData_EnemyDirector.Keys.OnslaughtTimer, out var onslaught))
            m_onslaughtTimer = new SaveData_Timer(onslaught);
        if (sync.TryGetNested(SyncData_EnemyDirector.Keys.OnslaughtRapidSpawnTimer, out var rapid))
            m_onslaughtRapidSpawnTimer = new SaveData_Timer(rapid);
    }

    /// <summary>
    /// The values carry no labels, so the order here is the format. A new field has to be added to
    /// Read in the same place, together with a way to tell older data apart by the format number.
    /// </summary>
    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        // Stored by name, unlike in Export: the same state is the text "InSpawnZone" here.
        // Renaming a member would change what is written, and older data would still hold the
        // former name.
        writer.Write(m_spawnState.ToString());
        writer.Write(m_onslaughtState.ToString());
        writer.Write(m_normalSpawnIntervalSeconds);
        writer.Write(m_numToSpawnThisInterval);
        writer.Write(m_totalSpawned_Normal);
        writer.Write(m_numSpawned_thisOnslaught);
        writer.Write(m_numSpawnedThisInterval);
        writer.Write(m_onslaughtWave);
        writer.Write(m_numToSpawnThisOnslaught);
        // Nothing marks a missing part, so the range and the three timers must be set before the
        // call. A null one throws, after the values above have already been written.
        m_onslaughtTimeRange!.Write(writer);
        m_spawnTimer!.Write(writer);
        m_onslaughtTimer!.Write(writer);
        m_onslaughtRapidSpawnTimer!.Write(writer);
        // Comes after the timers, although Export and Import deal with the numbers as they please;
        // here the place matters.
        writer.Write(m_initialSpawnPointItemLevelTotal);
    }

    public void Read(QVBinaryReader reader)
    {
        // A format below 1 ends the read quietly, with the fields untouched and the reader
        // standing just behind the number.
        if (reader.Read<int>() < 1)
            return;
        m_spawnState = UExt.EnumOf<EnemyDirectorSpawnStateID>(reader.Read<string>());
        m_onslaughtState = UExt.EnumOf<OnslaughtStateID>(reader.Read<string>());
        m_normalSpawnIntervalSeconds = reader.Read<float>();
        m_numToSpawnThisInterval = reader.Read<int>();
        m_totalSpawned_Normal = reader.Read<int>();
        m_numSpawned_thisOnslaught = reader.Read<int>();
        m_numSpawnedThisInterval = reader.Read<int>();
        m_onslaughtWave = reader.Read<int>();
        m_numToSpawnThisOnslaught = reader.Read<int>();
        // Each constructor reads its own bytes and leaves the reader at the start of the next
        // part, so these four lines can't be reordered.
        m_onslaughtTimeRange = new SaveData_RangeF(reader);
        m_spawnTimer = new SaveData_Timer(reader);
        m_onslaughtTimer = new SaveData_Timer(reader);
        m_onslaughtRapidSpawnTimer = new SaveData_Timer(reader);
        m_initialSpawnPointItemLevelTotal = reader.Read<int>();
    }
}
