/*
 * Loads one game's balancing numbers from a two-column table and keeps them in typed properties.
 * Load fills an instance, and Current finds the session's instance, through which Globals, Level
 * and LevelData forward static members of the same names. Globals.Init starts the load and has to
 * run before those members are read, because until then they give the defaults: zero, false, empty
 * text, null or -1. The setters are private, so after loading the single values change only
 * through another Load.
 */
namespace Zuvivi.Worlds;

/// <summary>
/// The numbers of the sheet "Globals", one game's copy. Each belongs to the class that uses it and is read there,
/// under the same name.
/// </summary>
public sealed class Tuning
{
    /// <summary>
    /// Storage limit given to all three boosters; it is fixed here and not read from the sheet.
    /// </summary>
    private const int BoosterStorage = 99;

    /// <summary>
    /// Asks the session at each access, so callers should not keep the result across sessions.
    /// </summary>
    public static Tuning Current => Session.Of<Tuning>();

    /// <summary>
    /// The dictionary object stays the same through a load, but whoever holds it can write its
    /// entries; Globals hands out this very object.
    /// </summary>
    public UberDictionary<CurrencyID, int> CurrencyBaseStorageAmounts { get; } = new("CurrencyBaseStorageAmounts", "Globals");

    public int s_baseNumConcurrentHarvesters { get; private set; }
    /// <summary>
    /// Null until loaded; Level turns null into the range 0 to 0, so its readers need no null
    /// check.
    /// </summary>
    public RangeF? s_speedBonusPointsMutliplierRange { get; private set; }
    public float k_goodTimeMultForDefaultBestTime { get; private set; }
    public float s_winDeadTileRestorePointsMult { get; private set; }
    public float k_pointMultiplierForHealingDeadTileByPullingObjectFromIt { get; private set; }
    public int k_tilesLeftAtWhichToAddLevelDyingVFX { get; private set; } = -1;
    public int k_energyCostInPremium { get; private set; }
    /// <summary>
    /// Kept in seconds although the sheet row is in minutes; Load does the conversion.
    /// </summary>
    public int k_energyEveryNSeconds { get; private set; }
    public bool DropBonusPoints_InHomeLevels { get; private set; }
    public bool DropBonusPoints_InAwayLevels { get; private set; }
    public int DropBonusPoints_MinStars { get; private set; }
    public float k_rareEggChance { get; private set; }
    public float k_pickAndChoose_EliteNestChance { get; private set; }
    public float k_pickAndChoose_ExaltedNestChance { get; private set; }
    public float k_pickAndChoose_BasicEggIsFreeChance { get; private set; }
    public float k_pickAndChoose_BasicEggIsFreeChance_VictoryChest { get; private set; }
    public float k_pickAndChoose_ChanceOfBasicEggIfNotFree { get; private set; }
    /// <summary>
    /// Empty rather than null before loading, so LevelData can pass it on as a plain string.
    /// </summary>
    public string k_levelProgressReward2 { get; private set; } = "";
    public string k_levelProgressReward3 { get; private set; } = "";
    public int k_baseWinsToReward1 { get; private set; }
    public int k_baseWinsToReward2 { get; private set; }
    public int k_baseWinsToReward3 { get; private set; }
    public int k_winRequirementIncrement { get; private set; }
    /// <summary>
    /// Null until loaded; LevelData gives 0 to 0 in that case.
    /// </summary>
    public RangeI? k_countRangePerNormalFreeItem { get; private set; }
    public float k_chanceOfFreeEggChest { get; private set; }
    public float k_chanceOfFreeEggVaultInsteadOfChest { get; private set; }
    public int k_lifeEveryNSeconds { get; private set; }
    public int k_Booster_Initial_Value_Shovel { get; private set; }
    public int k_Booster_Initial_Value_Bomb { get; private set; }
    public int k_Booster_Initial_Value_Swapper { get; private set; }

    /// <summary>
    /// Reads each row by its exact label in the "Variable" column and converts the value to the
    /// type of the property it is assigned to. Renaming a row in the sheet therefore means changing
    /// the string here too. Running it again overwrites the same properties.
    /// </summary>
    internal void Load(ExcelTextDatabase table)
    {
        var values = table.GetTwoColumnDictionary("Variable", "Value");
        var storage = CurrencyBaseStorageAmounts;
        // The row label says coins, but the amount is stored under Emblems.
        storage[CurrencyID.Emblems] = values["Base Coin Storage"];
        storage[CurrencyID.Stone] = values["Base Stone Storage"];
        storage[CurrencyID.Premium] = values["Base Premium Storage"];
        storage[CurrencyID.Energy] = values["Base Energy Storage"];
        storage[CurrencyID.Life] = values["Base Life Storage"];
        storage[CurrencyID.Booster_Shovel] = BoosterStorage;
        storage[CurrencyID.Booster_Bomb] = BoosterStorage;
        storage[CurrencyID.Booster_Swapper] = BoosterStorage;
        s_baseNumConcurrentHarvesters = values["Max Concurrent Monsters Harvesting"];
        s_speedBonusPointsMutliplierRange = values["Speed Bonus Points Multiplier Range"];
        k_goodTimeMultForDefaultBestTime = values["Multiplier of Level Good Time to get Default Best Time"];
        s_winDeadTileRestorePointsMult = values["Dead Tile Revival Points Multiplier On Level Win"];
        k_pointMultiplierForHealingDeadTileByPullingObjectFromIt = values["Dead Tile Revival Points Multiplier On Pull Object Off"];
        k_tilesLeftAtWhichToAddLevelDyingVFX = values["Tiles Left At Which To Add Level Dying VFX"];
        k_energyCostInPremium = values["Premium Cost per Energy"];
        // Minutes to seconds: a row value of 5 gives 300.
        k_energyEveryNSeconds = values["Energy Every N Minutes"] * 60;
        DropBonusPoints_InHomeLevels = values["DropBonusPoints_InHomeLevels"];
        DropBonusPoints_InAwayLevels = values["DropBonusPoints_InAwayLevels"];
        DropBonusPoints_MinStars = values["DropBonusPoints_MinStars"];
        k_rareEggChance = values["Rare Egg Chance in Level Rewards"];
        k_pickAndChoose_EliteNestChance = values["Pick and Choose Rewards: Elite Nest Chance"];
        k_pickAndChoose_ExaltedNestChance = values["Pick and Choose Rewards: Exalted Nest Chance"];
        k_pickAndChoose_BasicEggIsFreeChance = values["Pick and Choose Rewards: Basic Egg Free Chance"];
        k_pickAndChoose_BasicEggIsFreeChance_VictoryChest = values["Pick and Choose Rewards: Basic Egg Free Chance - Victory Chests"];
        k_pickAndChoose_ChanceOfBasicEggIfNotFree = values["Pick and Choose Rewards: Chance of Basic Egg if Not Free"];
        k_levelProgressReward2 = values["Level_Progress_Reward_2"];
        k_levelProgressReward3 = values["Level_Progress_Reward_3"];
        k_baseWinsToReward1 = values["Level_WinsToReward1"];
        k_baseWinsToReward2 = values["Level_WinsToReward2"];
        k_baseWinsToReward3 = values["Level_WinsToReward3"];
        k_winRequirementIncrement = values["Level_WinsToReward_Inc"];
        k_countRangePerNormalFreeItem = values["BringHome_CountRangePerNormalFreeItem"];
        k_chanceOfFreeEggChest = values["BringHome_ChanceOfFreeNestChest"];
        k_chanceOfFreeEggVaultInsteadOfChest = values["BringHome_ChanceOfFreeVaultInsteadOfChest"];
        // Same conversion as for energy, so 30 in the sheet gives 1800.
        k_lifeEveryNSeconds = values["Life Every N Minutes"] * 60;
        k_Booster_Initial_Value_Shovel = values["Booster_Initial_Value_Shovel"];
        k_Booster_Initial_Value_Bomb = values["Booster_Initial_Value_Bomb"];
        k_Booster_Initial_Value_Swapper = values["Booster_Initial_Value_Swapper"];
    }
}
