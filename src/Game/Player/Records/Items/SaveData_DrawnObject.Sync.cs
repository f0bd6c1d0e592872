/*
 * Turns an item into a sync object and back, with one key for each value. Optional values are
 * marked by the presence of their key, so Export leaves out what the item lacks and Import sets
 * the m_exists flags from the keys it finds. Nested parts go through two local helpers, Put when
 * writing and Take when reading. Because values are found by key, the order of the calls matters
 * little here, unlike in the byte forms; only the definition has to wait for the template name.
 */
using System.Globalization;
using Keys = Zuvivi.Player.SyncData_DrawnObject.Keys;

namespace Zuvivi.Player;

// The form in the save database: all that the record holds.
public sealed partial class SaveData_DrawnObject
{
    public QVSyncObject Export()
    {
        var sync = new SyncData_DrawnObject();
        // Written as decimal text in the invariant culture; Import gets it back through
        // TryReadGuid.
        sync.SetValue(Keys.Guid, m_guid.ToString(CultureInfo.InvariantCulture));
        sync.SetValue(Keys.TemplateName, m_templateName);
        // The result of UExt.Finite also replaces the position in the record, as in Write.
        if (m_exists_position)
            sync.TakeOver(Keys.Position, SyncData_Vector3.Migrate(m_position = UExt.Finite(m_position)));
        if (m_exists_tapsLeft)
        {
            sync.SetValue(Keys.TapsLeft, m_tapsLeft);
            sync.SetValue(Keys.StartingTaps, m_startingTaps);
        }
        sync.SetValue(Keys.TapCostPaid, m_onTapCostPaid);
        Put(Keys.TapRechargeTimer, m_exists_tapRechargeTimer, m_tapRechargeTimer);
        if (m_exists_harvestCharges)
        {
            sync.SetValue(Keys.HarvestChargesLeft, m_harvestChargesLeft);
            sync.SetValue(Keys.StartingHarvestCharges, m_startingHarvestCharges);
        }
        Put(Keys.DeathTimer, m_exists_deathTimer, m_deathTimerData);
        Put(Keys.ConstructibleData, m_exists_constructible, m_constructibleData);
        Put(Keys.CustomLootData, m_exists_customLootBundle, m_customLootData);
        if (m_exists_spawnChargesLeft)
            sync.SetValue(Keys.SpawnChargesLeft, m_spawnChargesLeft);
        // Written even at 0, since the key alone tells Import that the item has its own strength.
        // The cloud stream differs: there a strength of 0 comes back as none.
        if (m_exists_dynamicStrength)
            sync.SetValue(Keys.DynamicStrength, m_dynamicStrength);
        Put(Keys.ObjectLabel, m_exists_objectLabelComponent, m_objectLabelComponent);
        Put(Keys.MonsterData, m_exists_monsterData, m_monsterData);
        Put(Keys.EnemyNexus, m_exists_enemyNexus, m_enemyNexus);
        Put(Keys.MonsterHome, m_exists_monsterHome, m_monsterHomeComponent);
        sync.SetValue(Keys.Hitpoints, m_hp);
        sync.SetValue(Keys.IsBeingCarried, m_isBeingCarried);
        sync.SetValue(Keys.WasDeadWhenSaved, m_wasDeadWhenSaved);
        if (m_exists_alarmBonus)
        {
            sync.SetValue(Keys.AlarmBonusID, m_alarmBonusId);
            sync.SetValue(Keys.AlarmBonusStartTime, m_alarmBonusStartingTime.ToString(CultureInfo.InvariantCulture));
        }
        sync.SetValue(Keys.WidthInTiles, m_widthInTiles);
        sync.SetValue(Keys.HeightInTiles, m_heightInTiles);
        sync.SetValue(Keys.RequiresCellPlacement, m_requiresCellPlacement);
        sync.SetValue(Keys.IsOriginalObjectInitialized, m_isOriginalObjectInitialized);
        // Import never compares this number; it only looks whether the key exists, so its presence
        // is what separates these saves from the oldest ones.
        sync.SetValue(Keys.Version, Format);
        // The key is written in any case, with an empty object for an item that has no such part.
        // Import turns the empty object back into null.
        sync.TakeOver(Keys.LeafContructible, leafConstructible?.Export() ?? new QVSyncObject());
        // A time of 0 or less means that nothing is pending, so it gets no key.
        if (m_nextTapRechargeTime > 0)
            sync.SetValue(Keys.NextTapRechargeTime, m_nextTapRechargeTime.ToString(CultureInfo.InvariantCulture));
        return sync;

        void Put(Keys key, bool exists, ISyncObject? part)
        {
            // A flag that is true with a null part is passed over here, while Write would throw on
            // it.
            if (exists && part is not null)
                sync.TakeOver(key, part.Export());
        }
    }

    public void Import(QVSyncObject sync)
    {
        // A bad guid is logged but doesn't stop the import: the other fields are still read, and
        // m_guid holds whatever TryReadGuid put there.
        if (!TryReadGuid(sync, out m_guid))
            Session.Log.Error($"Failed to import DrawnObject guid: '{sync.GetString(Keys.Guid)}' -- user data is probably corrupted!");
        m_templateName = sync.GetString(Keys.TemplateName) ?? "";
        SetDefFromLoadedTemplateNameIfValid();
        m_exists_position = sync.TryGetNested(Keys.Position, out var position);
        if (m_exists_position)
            m_position = SyncData_Vector3.ToVector3(position);
        // The flag comes from the key and not from the value, so an item with 0 taps left still
        // counts as one that has taps.
        m_exists_tapsLeft = sync.HasKey(Keys.TapsLeft);
        m_tapsLeft = sync.GetInt(Keys.TapsLeft);
        m_startingTaps = sync.GetInt(Keys.StartingTaps);
        m_onTapCostPaid = sync.GetBool(Keys.TapCostPaid);
        m_exists_tapRechargeTimer = Take(Keys.TapRechargeTimer, part => new SaveData_Timer(part), ref m_tapRechargeTimer);
        m_exists_harvestCharges = sync.HasKey(Keys.HarvestChargesLeft);
        m_harvestChargesLeft = sync.GetInt(Keys.HarvestChargesLeft);
        m_startingHarvestCharges = sync.GetInt(Keys.StartingHarvestCharges);
        m_exists_deathTimer = Take(Keys.DeathTimer, part => new SaveData_Timer(part), ref m_deathTimerData);
        // An empty nested object counts as no construction site: the lambda gives null, and so the
        // flag becomes false.
        m_exists_constructible = Take(
            Keys.ConstructibleData,
            part => part.IsEmpty() ? null : new SaveData_Constructible(part),
            ref m_constructibleData
        );
        m_exists_customLootBundle = Take(Keys.CustomLootData, part => new SaveData_LootBundle(part), ref m_customLootData);
        m_exists_spawnChargesLeft = sync.HasKey(Keys.SpawnChargesLeft);
        m_spawnChargesLeft = sync.GetInt(Keys.SpawnChargesLeft);
        m_exists_dynamicStrength = sync.HasKey(Keys.DynamicStrength);
        m_dynamicStrength = sync.GetFloat(Keys.DynamicStrength);
        m_exists_objectLabelComponent = Take(Keys.ObjectLabel, part => new SaveData_ObjectLabelComponent(part), ref m_objectLabelComponent);
        m_exists_monsterData = Take(Keys.MonsterData, part => new SaveData_Monster(part), ref m_monsterData);
        m_exists_enemyNexus = Take(Keys.EnemyNexus, part => new SaveData_EnemyNexus(part), ref m_enemyNexus);
        m_exists_monsterHome = Take(Keys.MonsterHome, part => new SaveData_MonsterHome(part), ref m_monsterHomeComponent);
        m_hp = sync.GetFloat(Keys.Hitpoints);
        m_isBeingCarried = sync.GetBool(Keys.IsBeingCarried);
        m_wasDeadWhenSaved = sync.GetBool(Keys.WasDeadWhenSaved);
        m_exists_alarmBonus = sync.HasKey(Keys.AlarmBonusID);
        if (m_exists_alarmBonus)
        {
            m_alarmBonusId = sync.GetString(Keys.AlarmBonusID) ?? "";
            // A negative start time is raised to 0, so -5 in the database becomes 0 in the record.
            m_alarmBonusStartingTime = Math.Max(sync.GetLong(Keys.AlarmBonusStartTime), 0);
        }
        m_widthInTiles = sync.GetInt(Keys.WidthInTiles);
        m_heightInTiles = sync.GetInt(Keys.HeightInTiles);
        m_requiresCellPlacement = sync.GetBool(Keys.RequiresCellPlacement);
        // Saves without a version are older than placeholders: all their items were themselves.
        m_isOriginalObjectInitialized = !sync.HasKey(Keys.Version) || sync.GetBool(Keys.IsOriginalObjectInitialized);
        // The result of Take is dropped because this part has no flag; the field itself is null
        // when there is nothing.
        Take(Keys.LeafContructible, part => part.IsEmpty() ? null : new SaveData_LeafConstructible(part), ref leafConstructible);
        m_nextTapRechargeTime = sync.GetLong(Keys.NextTapRechargeTime);

        bool Take<T>(Keys key, Func<QVSyncObject, T?> make, ref T? part)
            where T : class
        {
            // Assigned in both cases, so importing into a used record clears a part that the new
            // data lacks. The returned flag is taken from the part itself, which keeps the two in
            // step even when make gives null.
            part = sync.TryGetNested(key, out var nested) ? make(nested) : null;
            return part is not null;
        }
    }
}
