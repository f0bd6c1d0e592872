/*
 * Builds the records that the persistence tests write and read back. Camp puts one FullItem in
 * front of a grid of PlainItems and adds cells, fog, goals and timers. FullItem calls itself for
 * its loot and its carried object while depth is above zero, so the default of 1 nests one level,
 * with guids raised by 1000 and 2000. Each call builds new objects, so a test can change its
 * record freely. AddDefinitions has to run before the item names can be looked up.
 */
namespace Zuvivi.Tests.Persistence;

/// <summary>Records with every optional part, and camps of any size.</summary>
internal static class Samples
{
    /// <summary>
    /// Template of the plain items, and also of the loot, the construction target and the key
    /// object. AnItemsJsonKeepsWhatItCarries spells the same name out in its JSON, so change both
    /// together.
    /// </summary>
    public const string Flower = "Dreamflower_1";
    /// <summary>
    /// Template of the full items, which the tests tell from the plain ones by it.
    /// </summary>
    public const string Elf = "Zuvivi_Grass_1";

    /// <summary>The item definitions that the samples name.</summary>
    public static void AddDefinitions()
    {
        // The codes are 1 for Flower and 2 for Elf. They must stay below 1000, where
        // RecordFiller's own codes begin.
        int code = 1;
        foreach (string name in (string[])[Flower, Elf])
        {
            MatchObjectDefinition.Definitions.Add(name, new MatchObjectDefinition { TemplateName = name, Code = code });
            // The code is raised only after this second use, so both tables agree on it: name to
            // definition above, code to name here.
            MatchObjectDefinition.ObjCodeDict.Add(code++, name);
        }
    }

    /// <summary>
    /// A property rather than a shared field, so the recharge, death and construction timers of one
    /// item are separate objects. The time has three decimals on purpose for the tests: a form that
    /// rounds to two gives back 12.34 or 12.35.
    /// </summary>
    public static SaveData_Timer Timer =>
        new()
        {
            m_timeLeft = 12.345f,
            m_originalTime = 60,
            m_exists_timeRange = true,
            m_timeRange = new SaveData_RangeF { m_min = 30, m_max = 90.5f },
        };

    /// <summary>An item with everything that an item can have.</summary>
    public static SaveData_DrawnObject FullItem(ulong guid, int depth = 1) =>
        new()
        {
            m_guid = guid,
            m_templateName = Elf,
            m_exists_position = true,
            m_position = new Vector3(1.5f, 2.25f, 2.25f),
            m_exists_tapsLeft = true,
            m_tapsLeft = 2,
            m_startingTaps = 5,
            m_onTapCostPaid = true,
            m_exists_tapRechargeTimer = true,
            m_tapRechargeTimer = Timer,
            m_exists_harvestCharges = true,
            m_harvestChargesLeft = 3,
            m_startingHarvestCharges = 4,
            m_exists_deathTimer = true,
            m_deathTimerData = Timer,
            m_exists_constructible = true,
            m_constructibleData = new SaveData_Constructible
            {
                m_targetTemplateName = Flower,
                m_timeLeft = Timer,
                m_speedUpCost = 7,
            },
            m_exists_customLootBundle = true,
            m_customLootData = new SaveData_LootBundle
            {
                m_lootTemplateNames = [Flower, Flower],
                m_instanceLoot = depth > 0 ? [FullItem(guid + 1000, depth - 1)] : [],
            },
            m_exists_spawnChargesLeft = true,
            m_spawnChargesLeft = 6,
            m_exists_dynamicStrength = true,
            m_dynamicStrength = 0.5f,
            m_exists_objectLabelComponent = true,
            m_objectLabelComponent = new SaveData_ObjectLabelComponent { m_labelText = "Obj/Name/Flower" },
            m_exists_monsterData = true,
            m_monsterData = new SaveData_Monster
            {
                m_homeLevelID = "Level_Home",
                m_currentLevelID = "Level_1_1",
                m_exists_carryObject = depth > 0,
                m_carryObject = depth > 0 ? FullItem(guid + 2000, depth - 1) : null,
                m_workCapacityLeft = 8,
                m_name = "Ñuñu",
            },
            m_exists_enemyNexus = true,
            m_enemyNexus = new SaveData_EnemyNexus { m_enemyTemplateName = "Grimling_1", m_spawned = true },
            m_exists_monsterHome = true,
            m_monsterHomeComponent = new SaveData_MonsterHome
            {
                m_sleeperGuids = [ulong.MaxValue, 2],
                m_relaxerGuids = [3],
                m_existsSleepAppt = true,
                m_sleepTimeAppointment = new SaveData_TimeStamp(1_900_000_000),
            },
            m_hp = 99.5f,
            m_isBeingCarried = true,
            m_wasDeadWhenSaved = true,
            m_exists_alarmBonus = true,
            m_alarmBonusId = "Alarm_1",
            m_alarmBonusStartingTime = 638_000_000_000_000_000,
            m_widthInTiles = 2,
            m_heightInTiles = 3,
            m_requiresCellPlacement = true,
            m_isOriginalObjectInitialized = true,
            leafConstructible = new SaveData_LeafConstructible
            {
                needActivate = true,
                startConstructServerTime = 1_800_000_000,
                watchVideoTimes = 2,
            },
            m_nextTapRechargeTime = 1_900_000_001,
        };

    /// <summary>An item as most are: on its cells, nothing else.</summary>
    public static SaveData_DrawnObject PlainItem(int number, int columns) =>
        new()
        {
            m_guid = (ulong)number + 1,
            m_templateName = Flower,
            m_exists_position = true,
            m_position = new Vector3(number % columns * 1.202107f, number / columns * 0.60745f, number / columns * 0.60745f),
            m_hp = 100,
            m_widthInTiles = 1,
            m_heightInTiles = 1,
            m_requiresCellPlacement = true,
            m_isOriginalObjectInitialized = true,
        };

    /// <summary>A square camp with so many items, the first of them with everything, and every optional part.</summary>
    public static SaveData_Level Camp(int items, int side)
    {
        // The y index runs fastest: with side 6, i = 8 gives x 1 and y 2. The side must be at
        // least 2, because cells[2] and fog[1] are used below. ToList is needed since the lines
        // below change single cells, and a lazy query would make new ones at each pass.
        var cells = Enumerable.Range(0, side * side).Select(i => new SaveData_Cell { m_xIndex = i / side, m_yIndex = i % side }).ToList();
        (cells[1].m_exists_deathComponent, cells[1].m_deathSaveData) = (
            true,
            new SaveData_DeathComponent
            {
                m_deadLevel = 2,
                m_HP_Target = 40,
                m_maxHP = 50,
                m_revivalPoints = 5,
                m_revivalPointsMultiplier = 1.5f,
            }
        );
        (cells[2].m_isKeyhole, cells[2].m_keyedFogGroupIdName, cells[2].m_keyObjectTemplateName) = (true, "Key_A", Flower);
        // The two marked places mirror each other but hold different groups, so swapping x and y
        // on the way would show. 268 doesn't fit in a byte, where it would shrink to 12.
        var fog = Enumerable.Range(0, side).Select(x => new FogGroupID[side]).ToArray();
        (fog[0][1], fog[1][0]) = (FogGroupID.A0, (FogGroupID)268);
        // There must be at least one item, since Range throws on a count of -1. The plain items
        // get guids from 1 to items - 1, well away from the full item's 1,000,000 in camps of test
        // size. They fill the grid row by row: with side 6, number 7 stands in column 1 of row 1,
        // at x 1.202107 and y 0.60745. The enemy director's counters below run from 1 to 7 without
        // repeats, so two that were swapped would show.
        return new SaveData_Level
        {
            m_currentPoints = 123,
            m_points_Generation = 1,
            m_boardData = new SaveData_Board
            {
                m_cellsData = cells,
                m_fogMapData = new SaveData_FogMap { m_fogGroupIDMap = fog },
            },
            m_drawnObjectsData = [FullItem(1_000_000), .. Enumerable.Range(0, items - 1).Select(number => PlainItem(number, side))],
            m_cameraData = new SaveData_Camera { m_position = new Vector3(1, 2, -10), m_orthographicSize = 6 },
            m_goals =
            [
                new SaveData_Goal
                {
                    // The goal's members are all set to something other than zero, false or null.
                    // The compact test compares the exported text of the whole goal, so a member
                    // that got lost on the way would make the texts differ.
                    m_localID = "goal_1",
                    m_timesDoneSoFar = 3,
                    m_completed = true,
                    m_everViewed = true,
                    m_isFull = true,
                },
            ],
            m_playTimeData = Timer,
            m_enemyDirector_exists = true,
            m_enemyDirector = new SaveData_EnemyDirector
            {
                m_spawnState = EnemyDirectorSpawnStateID.InSpawnZone,
                m_onslaughtState = OnslaughtStateID.Wave,
                m_normalSpawnIntervalSeconds = 1.5f,
                m_numToSpawnThisInterval = 1,
                m_totalSpawned_Normal = 2,
                m_numSpawned_thisOnslaught = 3,
                m_numSpawnedThisInterval = 4,
                m_onslaughtWave = 5,
                m_numToSpawnThisOnslaught = 6,
                m_onslaughtTimeRange = new SaveData_RangeF { m_min = 1, m_max = 2 },
                m_spawnTimer = Timer,
                m_onslaughtTimer = Timer,
                m_onslaughtRapidSpawnTimer = Timer,
                m_initialSpawnPointItemLevelTotal = 7,
            },
            m_rewardsSavedToFile = true,
            m_mapVersion = 4,
            m_levelComplete = true,
            m_timeRemaining = 33.5f,
            m_numTimePurchases = 2,
            m_assetMapVersion = "a",
            curLeafPoints = 17,
        };
    }
}
