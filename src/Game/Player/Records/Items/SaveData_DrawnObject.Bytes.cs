/*
 * Writes an item as one run of bytes and reads it back, including runs from older formats. Nothing
 * in the bytes names a field, so Write and Read must keep the same order and widths. Optional
 * parts have a flag before them and take no further room when it is false. Write always uses the
 * newest layout, while Read compares the stored format at each place where the layout changed. A
 * new field therefore needs a higher ByteFormat and a matching check in Read.
 */
namespace Zuvivi.Player;

// The form in save files.
public sealed partial class SaveData_DrawnObject
{
    public void Write(QVBinaryWriter writer)
    {
        writer.Write(ByteFormat);
        writer.Write(m_guid);
        writer.Write(m_templateName);
        writer.Write(m_exists_position);
        // The result of UExt.Finite is stored in the record as well, so a save can change the
        // position in memory.
        if (m_exists_position)
            writer.Write(m_position = UExt.Finite(m_position));
        writer.Write(m_exists_tapsLeft);
        if (m_exists_tapsLeft)
        {
            writer.Write(m_tapsLeft);
            writer.Write(m_startingTaps);
        }
        // Here and below, a flag that is true needs its part to be there: the ! checks nothing,
        // and a null part would throw halfway through the record.
        writer.Write(m_exists_tapRechargeTimer);
        if (m_exists_tapRechargeTimer)
            m_tapRechargeTimer!.Write(writer);
        writer.Write(m_onTapCostPaid);
        writer.Write(m_exists_harvestCharges);
        if (m_exists_harvestCharges)
        {
            writer.Write(m_harvestChargesLeft);
            writer.Write(m_startingHarvestCharges);
        }
        writer.Write(m_exists_deathTimer);
        if (m_exists_deathTimer)
            m_deathTimerData!.Write(writer);
        writer.Write(m_exists_constructible);
        if (m_exists_constructible)
            m_constructibleData!.Write(writer);
        writer.Write(m_exists_customLootBundle);
        if (m_exists_customLootBundle)
            m_customLootData!.Write(writer);
        writer.Write(m_exists_spawnChargesLeft);
        if (m_exists_spawnChargesLeft)
            writer.Write(m_spawnChargesLeft);
        writer.Write(m_exists_objectLabelComponent);
        if (m_exists_objectLabelComponent)
            m_objectLabelComponent!.Write(writer);
        writer.Write(m_exists_monsterData);
        if (m_exists_monsterData)
            m_monsterData!.Write(writer);
        writer.Write(m_exists_enemyNexus);
        if (m_exists_enemyNexus)
            m_enemyNexus!.Write(writer);
        writer.Write(m_hp);
        writer.Write(m_exists_dynamicStrength);
        if (m_exists_dynamicStrength)
            writer.Write(m_dynamicStrength);
        writer.Write(m_exists_monsterHome);
        if (m_exists_monsterHome)
            m_monsterHomeComponent!.Write(writer);
        writer.Write(m_isBeingCarried);
        writer.Write(m_wasDeadWhenSaved);
        writer.Write(m_exists_alarmBonus);
        if (m_exists_alarmBonus)
        {
            writer.Write(m_alarmBonusId);
            writer.Write(m_alarmBonusStartingTime);
        }
        writer.Write(m_widthInTiles);
        writer.Write(m_heightInTiles);
        writer.Write(m_requiresCellPlacement);
        writer.Write(m_isOriginalObjectInitialized);
        // This part has no m_exists field; whether it is null serves as the flag.
        writer.Write(leafConstructible is not null);
        leafConstructible?.Write(writer);
        writer.Write(m_nextTapRechargeTime);
    }

    public void Read(QVBinaryReader reader)
    {
        // Paired with Leave at the end, so an early return in between would leave the two
        // unbalanced.
        reader.Enter();
        int format = reader.Read<int>();
        m_guid = reader.Read<ulong>();
        m_templateName = reader.Read<string>();
        // Has to come before the spawn charges, which fall back on _definition.
        SetDefFromLoadedTemplateNameIfValid();
        m_exists_position = reader.Read<bool>();
        if (m_exists_position)
            m_position = UExt.Finite(reader.Read<Vector3>());
        m_exists_tapsLeft = reader.Read<bool>();
        if (m_exists_tapsLeft)
        {
            m_tapsLeft = reader.Read<int>();
            m_startingTaps = reader.Read<int>();
        }
        m_exists_tapRechargeTimer = reader.Read<bool>();
        if (m_exists_tapRechargeTimer)
            m_tapRechargeTimer = new SaveData_Timer(reader);
        m_onTapCostPaid = reader.Read<bool>();
        m_exists_harvestCharges = reader.Read<bool>();
        if (m_exists_harvestCharges)
        {
            m_harvestChargesLeft = reader.Read<int>();
            m_startingHarvestCharges = reader.Read<int>();
        }
        m_exists_deathTimer = reader.Read<bool>();
        if (m_exists_deathTimer)
            m_deathTimerData = new SaveData_Timer(reader);
        m_exists_constructible = reader.Read<bool>();
        if (m_exists_constructible)
            m_constructibleData = new SaveData_Constructible(reader);
        m_exists_customLootBundle = reader.Read<bool>();
        if (m_exists_customLootBundle)
            m_customLootData = new SaveData_LootBundle(reader);
        // If no charges were saved, an item with limited spawns gets a full cycle from its
        // definition. The flag stays false, so the next Write leaves them out again.
        m_exists_spawnChargesLeft = reader.Read<bool>();
        if (m_exists_spawnChargesLeft)
            m_spawnChargesLeft = reader.Read<int>();
        else if (_definition?.SpawnDefinition is { HasInfiniteSpawns: false } spawning)
            m_spawnChargesLeft = spawning.SpawnCycleCharges;
        m_exists_objectLabelComponent = reader.Read<bool>();
        if (m_exists_objectLabelComponent)
            m_objectLabelComponent = new SaveData_ObjectLabelComponent(reader);
        m_exists_monsterData = reader.Read<bool>();
        if (m_exists_monsterData)
            m_monsterData = new SaveData_Monster(reader);
        // Formats below 3 have a flag and perhaps a list of strings here. The list is read only to
        // be dropped; left unread, it would shift all the fields after it.
        if (format < 3 && reader.Read<bool>())
            reader.ReadList<string>();
        m_exists_enemyNexus = reader.Read<bool>();
        if (m_exists_enemyNexus)
            m_enemyNexus = new SaveData_EnemyNexus(reader);
        m_hp = reader.Read<float>();
        m_exists_dynamicStrength = reader.Read<bool>();
        if (m_exists_dynamicStrength)
            m_dynamicStrength = reader.Read<float>();
        m_exists_monsterHome = reader.Read<bool>();
        if (m_exists_monsterHome)
            m_monsterHomeComponent = new SaveData_MonsterHome(reader);
        m_isBeingCarried = reader.Read<bool>();
        // From here on the format decides which fields follow. A record of format 5, for example,
        // has the dead flag, the alarm bonus and the size but ends there, and the fields of
        // formats 6 and 7 keep the values they had.
        if (format >= 2)
            m_wasDeadWhenSaved = reader.Read<bool>();
        if (format >= 4)
            ReadAlarmBonus(reader);
        if (format >= 5)
        {
            m_widthInTiles = reader.Read<int>();
            m_heightInTiles = reader.Read<int>();
            m_requiresCellPlacement = reader.Read<bool>();
        }
        if (format >= 6)
            m_isOriginalObjectInitialized = reader.Read<bool>();
        if (format >= 7)
        {
            if (reader.Read<bool>())
                leafConstructible = new SaveData_LeafConstructible(reader);
            m_nextTapRechargeTime = reader.Read<long>();
        }
        reader.Leave();
    }

    private void ReadAlarmBonus(QVBinaryReader reader)
    {
        // The flag is read here, so a caller must first make sure that its format has one.
        // ReadStream calls this too, as both byte forms hold flag, id and time in the same order.
        m_exists_alarmBonus = reader.Read<bool>();
        if (!m_exists_alarmBonus)
            return;
        m_alarmBonusId = reader.Read<string>();
        m_alarmBonusStartingTime = reader.Read<long>();
    }
}
