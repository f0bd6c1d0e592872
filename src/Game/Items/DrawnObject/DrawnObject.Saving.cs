using static Zuvivi.Items.MatchStateID;

namespace Zuvivi.Items;

// What of an item goes into its record, and which items have one.
public partial class DrawnObject
{
    private const string OrbLabelTerm = "Script/Level_OrbRewardsLabel";

    public SaveData_DrawnObject GetSaveDataObject()
    {
        var real = OriginalDefinition;
        if (real is null && unknownRecord is { } unknown)
        {
            // The record of an unknown item is kept unchanged, wherever its placeholder was moved.
            (unknown.m_guid, unknown.m_exists_position, unknown.m_position) = (m_guid, true, GetSavedPosition());
            return unknown;
        }
        if (IsTemporary)
            SaveDataConvertOriginalDefinition_Universal();
        var record = new SaveData_DrawnObject
        {
            m_guid = m_guid,
            m_isOriginalObjectInitialized = isOriginalObjectInitialized,
            m_templateName = real?.TemplateName ?? TemplateName,
            m_widthInTiles = real?.WidthInTiles ?? WidthCell,
            m_heightInTiles = real?.HeightInTiles ?? HeightCell,
            m_requiresCellPlacement = RequiresCellPlacement,
            m_exists_tapsLeft = real is { NumTaps.Max: not 0 },
            m_onTapCostPaid = Price.IsPaid,
            m_exists_harvestCharges = real is { HarvestIsExhaustible: true },
            m_hp = HP,
            m_exists_dynamicStrength = Definition?.UsesDynamicStrength ?? true,
            m_dynamicStrength = m_dynamicStrength,
            m_isBeingCarried = _matchState == BeingCarried,
            m_wasDeadWhenSaved = Dead,
        };
        if (real is not null)
            record.Definition = real;
        if (HasSavablePosition())
            (record.m_exists_position, record.m_position) = (true, GetSavedPosition());
        Taps.SaveTo(record);
        Harvests.SaveTo(record);
        if (Definition is { DiesAfterTimeout: true })
            Lifetime.SaveTo(record);
        if (HasCustomLoot)
            (record.m_exists_customLootBundle, record.m_customLootData) = (true, m_customLootBundle!.GetSaveDataObject());
        if (m_spawnComponent.Exists() && Definition?.SpawnDefinition is { HasInfiniteSpawns: false } || IsTemporary && spawnComponentExists)
            (record.m_exists_spawnChargesLeft, record.m_spawnChargesLeft) = (true, m_spawnChargesLeft);
        if (ObjectLabel.OrNone() is { localeKey.Length: > 0 } label)
            (record.m_exists_objectLabelComponent, record.m_objectLabelComponent) = (true, label.GetSaveDataObject());
        SaveParts(record);
        return record;
    }

    private void SaveParts(SaveData_DrawnObject record)
    {
        if (Constructible.OrNone() is { } site)
            (record.m_exists_constructible, record.m_constructibleData) = (true, site.GetSaveDataObject());
        if (this is Monster monster)
            (record.m_exists_monsterData, record.m_monsterData) = (true, monster.GetMonsterSaveDataObject());
        if (Object.Get<EnemySpawnNexus>() is { } nexus)
            (record.m_exists_enemyNexus, record.m_enemyNexus) = (true, nexus.GetSaveDataObject());
        if (Object.Get<Component_MonsterHome>() is { } home)
            (record.m_exists_monsterHome, record.m_monsterHomeComponent) = (true, home.GetSaveDataObject());
        if (Object.Get<Component_AlarmBonus>() is { } alarm)
            (record.m_exists_alarmBonus, record.m_alarmBonusId, record.m_alarmBonusStartingTime) = (
                true,
                alarm.AlarmClockID,
                alarm.StartingTime
            );
        if (leafConstructible.OrNone() is { } leaf)
            record.leafConstructible = leaf.GetSaveDataObject();
    }

    public bool HasSavablePosition() => _matchState is not (Icon or DrawOnly);

    /// <summary>A placeholder is saved as a new instance of the item that it stands for.</summary>
    public void SaveDataConvertOriginalDefinition_Universal()
    {
        if (OriginalDefinition is { } real)
            BeginLifeAs(real);
    }

    public static List<SaveData_DrawnObject> GetSaveDataForAllDrawnObjects()
    {
        SetUpNewborn();
        return GetSaveList()
            .ConvertAll(static item =>
            {
                try
                {
                    return item.GetSaveDataObject();
                }
                catch (Exception e)
                {
                    MyDebug.LogErrorSp(e, "An item can't be saved as it is, so it will be found as if it were new: " + item.TemplateName);
                    return item.GetBareRecord();
                }
            });
    }

    // One faulty item must not keep the whole level from being saved.
    private SaveData_DrawnObject GetBareRecord() =>
        new()
        {
            m_guid = m_guid,
            m_templateName = OriginalDefinition?.TemplateName ?? TemplateName,
            m_widthInTiles = WidthCell,
            m_heightInTiles = HeightCell,
            m_requiresCellPlacement = RequiresCellPlacement,
            m_hp = OriginalDefinition?.StartingHP ?? HP,
            m_exists_position = true,
            m_position = Position3D,
        };

    public static List<DrawnObject> GetSaveList()
    {
        var found = new List<DrawnObject>();
        foreach (var items in DrawnObjectLists.Values)
        foreach (var item in items)
            if (item.Exists() && item.ShouldSaveToLevelFile())
                found.Add(item);
        return found;
    }

    public bool ShouldSaveToLevelFile()
    {
        if (this is Monster monster)
            return OwnedMonsterManager.ShouldSaveMonsterToNormalLevelFile(monster);
        // The creature that a parcel stands for has its own file.
        if (unknownRecord is { } unknown && OwnedMonsterManager.Holds(unknown))
            return false;
        if (Game.InAHomeArea && HasCategory(CategoryID.Zuvivis) && Object.Name.StartsWith("NeedDownLoad_", StringComparison.Ordinal))
            return false;
        return !InFog && !(ShowDead && Board.Instance?.GetCell(X, Y)?.FogArea is not null) && ShouldSave();
    }

    public virtual bool ShouldSave()
    {
        if (!Verify() || _matchState is BeingCarried or Icon or DrawOnly)
            return false;
        if (_matchState is Dying or Death && !(IsAMonster && m_deathReason == DeathReasonID.UnSummoned))
            return false;
        if (m_metaCell is null && Object.Get<Component_WindCarried>() is { IsDrifting: true })
            return false;
        // What flies to its counter without a call on arrival was paid out when it was tapped.
        return !(_matchState == FlyingToUI && Flight.Arrived is null) && Definition is { Saves: true };
    }

    /// <summary>The record of an item as if it lay on a board: for loot, and for what waits to be brought somewhere.</summary>
    public static SaveData_DrawnObject? Create_SaveData(MatchObjectDefinition definition) =>
        Create(definition.TemplateName) is { } item ? MakeRecordAndForget(item, null) : null;

    /// <summary>The same for the building site of something to build.</summary>
    public static SaveData_DrawnObject? Create_SaveDataAboutBuildSite(BuildMenu_ItemDefinition entry) =>
        Create(entry.BuildSiteTemplateName) is { } site ? MakeRecordAndForget(site, entry) : null;

    private static SaveData_DrawnObject MakeRecordAndForget(DrawnObject item, BuildMenu_ItemDefinition? entry)
    {
        item.m_root.SetActive(false);
        item.SetMatchState(ForSaveData);
        item.Enabled = false;
        if (entry is not null)
            item.Constructible.OrNone()?.Init(entry);
        item.MainInitialization();
        SaveLoad.ProcessRewardObjectForSave(item);
        var record = item.GetSaveDataObject();
        item.DestroySilently();
        return record;
    }

    private Vector3 GetSavedPosition()
    {
        var place = Position3D;
        if (RequiresCellPlacement && m_metaCell is { } block)
            place = new Vector3(block.Center, place.Z);
        else if (RewardCollectionManager.Instance.LootOrbContainer == this)
            place = new Vector3(GameRewardHelper.FindRoomFor(this, GuiManager.GetScreenCenterInWorldSpace().AsVector2()), place.Z);
        else if (IsLoot && _matchState == SwoopingToOffGridLocation)
            place = new Vector3(HomeSpring, place.Z);
        return OriginalDefinition is null ? place : Globals.WideLevelBoundsCheck(Definition, place);
    }

    // The place of the camp where things arrive, which is told in cells.
    private static Vector2 HomeSpring => Board.MapGridToWorld(Level.Level_Home_Spring_Position);
}
