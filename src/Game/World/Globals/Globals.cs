namespace Zuvivi.Worlds;

/// <summary>Game-wide constants and helpers.</summary>
public sealed partial class Globals : Singleton<Globals>
{
    public const string k_DataResourceFileName = "Globals";

    /// <summary>Colour that the plain one-button dialog puts before its text.</summary>
    public const string k_defaultDialogTextColorRed = "[63020B]";

    /// <summary>Stands for the reward egg of the level being played: making it makes a random egg of that level.</summary>
    public const string k_LEVEL_EGG = "LEVEL_EGG";

    /// <summary>The egg when no level egg can be chosen.</summary>
    public const string k_DEFAULT_EGG = "Zuvivi_Crimson_0";

    public const string k_HSV_BLACK_MaterialName = "Resource_Material_HSV_0-0-0";

    /// <summary>Chance that a home egg's stand-in comes as its larger chest, once the creatures are strong enough.</summary>
    public const float k_chanceOfTier2HomeEggProxyChest = 0.2f;

    public const float k_FloatPrecision = 1e-8f;

    /// <summary>Coordinates outside this range are invalid, even for items that may lie far off the board.</summary>
    public static RangeF k_CRAZY_FLOAT_POSITION_CHECK_RANGE => new(-9999, 9999);

    public static float k_minZuviviPowerMultiplierToDropT2ProxyChest =>
        TolmiraAppConfig.LOCKED_CHEST_TIER_CONST * TolmiraAppConfig.LOCKED_CHEST_APPEARANCE_MULTIPLIER;

    /// <summary>What a player can hold of each currency before any storage is built.</summary>
    public static UberDictionary<CurrencyID, int> CurrencyBaseStorageAmounts => Tuning.Current.CurrencyBaseStorageAmounts;

    public static bool DropBonusPoints_InHomeLevels => Tuning.Current.DropBonusPoints_InHomeLevels;

    public static bool DropBonusPoints_InAwayLevels => Tuning.Current.DropBonusPoints_InAwayLevels;

    public static int DropBonusPoints_MinStars => Tuning.Current.DropBonusPoints_MinStars;

    public static float k_rareEggChance => Tuning.Current.k_rareEggChance;

    public static float k_pickAndChoose_EliteNestChance => Tuning.Current.k_pickAndChoose_EliteNestChance;

    public static float k_pickAndChoose_ExaltedNestChance => Tuning.Current.k_pickAndChoose_ExaltedNestChance;

    public static float k_pickAndChoose_BasicEggIsFreeChance => Tuning.Current.k_pickAndChoose_BasicEggIsFreeChance;

    public static float k_pickAndChoose_BasicEggIsFreeChance_VictoryChest =>
        Tuning.Current.k_pickAndChoose_BasicEggIsFreeChance_VictoryChest;

    public static float k_pickAndChoose_ChanceOfBasicEggIfNotFree => Tuning.Current.k_pickAndChoose_ChanceOfBasicEggIfNotFree;

    /// <summary>Loads the tuning table. It must be there before any other table.</summary>
    public static void Init() => Tuning.Current.Load(new ExcelTextDatabase(k_DataResourceFileName));
}
