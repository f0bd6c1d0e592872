/*
 * Saves the level, health and revival values of dead land in four forms, each with its own writer
 * and reader. RepairMaxHP runs after Import and Read, and in Parse when the message has no full
 * health; it fills the gap from Component_FilledWithDeath.DeadLevels. Restore takes the values as
 * they are. Only sync objects and full bytes hold the multiplier, so records from backups and
 * messages have 1.
 */
namespace Zuvivi.Player;

/// <summary>The save record of the dead land on one cell.</summary>
public sealed class SaveData_DeathComponent : ISyncObject
{
    public const int Format = 1;

    public int m_deadLevel;
    public int m_HP_Target;
    public int m_maxHP;
    public int m_revivalPoints;
    public float m_revivalPointsMultiplier = 1;

    public SaveData_DeathComponent() { }

    public SaveData_DeathComponent(QVBinaryReader reader) => Read(reader);

    public SaveData_DeathComponent(QVSyncObject sync) => Import(sync);

    public QVSyncObject Export()
    {
        var sync = new SyncData_DeathComponent();
        sync.SetValue(SyncData_DeathComponent.Keys.DeadLevel, m_deadLevel);
        sync.SetValue(SyncData_DeathComponent.Keys.HpTarget, m_HP_Target);
        sync.SetValue(SyncData_DeathComponent.Keys.HpMax, m_maxHP);
        sync.SetValue(SyncData_DeathComponent.Keys.RevivalPoints, m_revivalPoints);
        sync.SetValue(SyncData_DeathComponent.Keys.RevivalMultiplier, m_revivalPointsMultiplier);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        m_deadLevel = sync.GetInt(SyncData_DeathComponent.Keys.DeadLevel);
        m_HP_Target = sync.GetInt(SyncData_DeathComponent.Keys.HpTarget);
        m_maxHP = sync.GetInt(SyncData_DeathComponent.Keys.HpMax);
        m_revivalPoints = sync.GetInt(SyncData_DeathComponent.Keys.RevivalPoints);
        m_revivalPointsMultiplier = sync.GetFloat(SyncData_DeathComponent.Keys.RevivalMultiplier);
        RepairMaxHP();
    }

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(m_deadLevel);
        writer.Write(m_HP_Target);
        writer.Write(m_maxHP);
        writer.Write(m_revivalPoints);
        writer.Write(m_revivalPointsMultiplier);
    }

    public void Read(QVBinaryReader reader)
    {
        // A format below 1 leaves the fields at their current values.
        if (reader.Read<int>() < 1)
            return;
        m_deadLevel = reader.Read<int>();
        m_HP_Target = reader.Read<int>();
        m_maxHP = reader.Read<int>();
        m_revivalPoints = reader.Read<int>();
        m_revivalPointsMultiplier = reader.Read<float>();
        RepairMaxHP();
    }

    public void Backup(QVBinaryWriter writer)
    {
        writer.Write((sbyte)Format);
        // Narrowed to one signed byte, which holds levels from -128 to 127; Restore reads the same
        // width.
        writer.Write((sbyte)m_deadLevel);
        writer.Write(m_HP_Target);
        writer.Write(m_maxHP);
        writer.Write(m_revivalPoints);
    }

    public void Restore(QVBinaryReader reader)
    {
        if (reader.Read<sbyte>() < 1)
            return;
        m_deadLevel = reader.Read<sbyte>();
        m_HP_Target = reader.Read<int>();
        m_maxHP = reader.Read<int>();
        m_revivalPoints = reader.Read<int>();
        m_revivalPointsMultiplier = 1;
    }

    public Dictionary<string, object?> GetMessage()
    {
        var dict = new Dictionary<string, object?>();
        ServerUtils.SendInt(dict, "lv", m_deadLevel);
        ServerUtils.SendInt(dict, "hp", m_HP_Target);
        ServerUtils.SendInt(dict, "max_hp", m_maxHP);
        ServerUtils.SendInt(dict, "rev", m_revivalPoints);
        return dict;
    }

    public static SaveData_DeathComponent? Parse(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return null;
        var dict = SaveRecord.Dict(text);
        var record = new SaveData_DeathComponent
        {
            m_deadLevel = ServerUtils.GetInt(dict, "lv"),
            m_HP_Target = ServerUtils.GetInt(dict, "hp"),
            m_maxHP = ServerUtils.GetInt(dict, "max_hp"),
        };
        // The key's presence is tested, not its value: with it the revival points come from the
        // message, and without it RepairMaxHP finds them along with the full health.
        if (dict.ContainsKey("max_hp"))
            record.m_revivalPoints = ServerUtils.GetInt(dict, "rev");
        else
            record.RepairMaxHP();
        return record;
    }

    // Land saved before its full health was: the table of dead land tells it.
    private void RepairMaxHP()
    {
        // Starts at the land's own level and climbs until the full health covers m_HP_Target or
        // the table has no entry. With a target of 500, a full health of 0 and table values of,
        // say, 200 and 600 for this level and the next, it passes 200 and stops at 600 with that
        // level's revival score. If the full health already covers the target, the loop doesn't
        // run and the saved values stay.
        for (int level = m_deadLevel; m_maxHP < m_HP_Target && Component_FilledWithDeath.DeadLevels[level] is { } found; level++)
        {
            m_maxHP = found.HP;
            m_revivalPoints = found.RevivalScore;
        }
        // Matters when the table ended too early: the target is lowered to the highest health
        // found, so it can't exceed the full health.
        m_HP_Target = Math.Min(m_HP_Target, m_maxHP);
    }
}
