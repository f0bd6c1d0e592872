/*
 * Names remote values by the exact text under which the service and remoteJsonConfig know them.
 * Lookups are ordinal, so a changed letter or case asks for another value and loses the match with
 * DefaultOf and OnEnterKey. Both use some of these names as case labels, so those have to stay
 * constants. A key with "_TypeConfig" added holds the player groups that choose among the key's
 * variants, so a key that has variants mustn't itself end that way.
 */
namespace Zuvivi.Content;

public sealed partial class RemoteConfig
{
    // Sign-in and shop rewards
    public const string SIGNIN_REWARDS = "sign_in_rewards";
    public const string SIGNIN_REWARDS_New = "sign_in_rewards_new";
    /// <summary>
    /// OnEnterKey parses this value when it is stored, and TryGetBattlePassLastPayOffer returns the
    /// finished records.
    /// </summary>
    public const string BattlePass_Offer = "battle_pass_offer";
    public const string AD_SHOP = "ad_shop";
    /// <summary>
    /// Goes through the same ReadShop as AD_SHOP but has no built-in default, so the event shop is
    /// empty until the service delivers one.
    /// </summary>
    public const string EVENT_AD_SHOP = "event_ad_shop";
    public const string ADShop_cd = "ad_shop_cd";
    public const string FlyAD_InGarden = "ad_float_garden";
    public const string FlyAD_InEvent = "ad_float_event";
    public const string FlyAD_InNormalLevel = "ad_float_level";
    /// <summary>
    /// A prefix, not a whole key: the group's name follows it, as in "group_eggs", and OnEnterKey
    /// files the list under the full key.
    /// </summary>
    public const string GROUP_REWARD_LIST = "group_";
    public const string Freshman_SignInReward = "starter_sign_in";
    /// <summary>
    /// Also a prefix: TryGetPermanentCard adds the numbers from 1 to PermanentCardCount, so the
    /// first key is "lt_card_1".
    /// </summary>
    public const string PermanentCard_Prefix = "lt_card_";
    public const string LevelHomeFourPremiumLand = "premium_land_4";
    public const string versionUpdateRewards = "version_update_rewards";

    // Version gates
    public const string RemoteVersion = "check_version";
    public const string MajorVersion = "check_majorversion";
    public const string MajorVersion_Force = "check_majorversion_force";
    public const string VipPlayer = "Test_UncheckVersion_1";

    // Scene look
    public const string DEBUG_DressSceneType = "scene_dress";

    // Packs
    public const string oneLoopPack = "oneLoopPack";
    /// <summary>
    /// The name and the text differ here; the service is asked for the text, "starterOneTimePack".
    /// </summary>
    public const string startertOneTimePack = "starterOneTimePack";
    public const string dailyLimitPack = "daily_limit_pack";
    public const string themePack = "themePack";
    public const string superValue3DayPack = "superValue3DayPack";
    public const string HalfPricePackConfig = "HalfPricePackConfig";
    public const string ChristmasPackConfig = "ChristmasPackConfig";
    public const string ThanksGivingPackConfig = "ThanksGivingPackConfig";
    public const string ElvesCyclePackConfig = "ElvesCyclePackConfig";

    // Spend activities and stores
    public const string CumulativePayment = "CumulativePayment";
    public const string CumulativePaymentFreshVerson = "CumulativePaymentFreshVerson";
    public const string CumulativePayment_Custom = "CumulativePayment_Custom";
    public const string FreeChoiceStorePool = "FreeChoiceStorePool";
    public const string FreeChoiceStore_New_928 = "FreeChoiceStore_New_928";
    public const string DiamondDeplete_New = "DiamondDeplete_New";
    public const string DiamondDepleteFreshVerson_New = "DiamondDepleteFreshVerson_New";
    public const string DiamondDrawPoolData_New = "DiamondDrawPoolData_New";
    public const string DiamondScoreReward_New = "DiamondScoreReward_New";
    public const string DiamondDrawPoolData_Custom = "DiamondDrawPoolData_Custom";
    public const string DiamondScoreReward_Custom = "DiamondScoreReward_Custom";
    public const string CustomElfCycleConfig = "CustomElfCycleConfig";

    // Events and activities
    public const string MergeChallenge = "MergeChallenge";
    public const string ScoresActivity = "ScoresActivity";
    public const string PriencessCycleConfig = "PriencessCycleConfig";
    public const string AnimalCycleConfig = "AnimalCycleConfig";
    public const string EventRankRewardConfig = "EventRankRewardConfig";
    public const string HalloweenExtraConfigData = "HalloweenExtraConfigData";
    public const string OpenBoxConfig = "OpenBoxConfig";
    public const string ElvesBookUnlockConfig = "ElvesBookUnlockConfig";
    public const string FlyLootConfig = "FlyLootConfig";

    // Ads
    public const string FullADConfig_Level = "FullADConfig_Level";
    public const string FullADConfig_Garden = "FullADConfig_Garden";
    public const string FullADConfig_CloseGame = "FullADConfig_CloseGame";
    public const string StarAD = "StarAD";
}
