using static Zuvivi.Foundation.TQConsts;

namespace Zuvivi.Content;

/// <summary>The game's switches and tuning values: fixed, from the settings, or as the remote settings left them in the store.</summary>
public static partial class TolmiraAppConfig
{
    public const bool PREMIUM_LAND_ENABLED = true;
    public const bool STARTER_PACK_ENABLED = true;
    public const bool LOCAL_NOTIFICATIONS_ENABLED = true;
    public const bool REWARDED_VIDEO_ENABLED = true;
    public const bool USE_EOS_FOR_EVENTS = false;
    public const bool RETENTION_CHESTS_ENABLED = true;
    public const bool DAILY_QUEST_ENABLED = true;
    public const bool CHALLENGE_LEVELS_ENABLED = true;
    public const int PREMIUM_SHOP_2_STATE = 1;
    public const bool CHALLENGE_LEVEL_VERSION_2_ACTIVE = true;
    public const int CHALLENGE_LEVEL_VERSION_2_VARIANT = 1;
    public const int CHALLENGE_LEVEL_VARIANT = 0;
    public const bool IN_VIZOD_TEST = false;
    public const bool VIZOD_ENABLED = false;
    public const bool ASSET_BUNDLE_ENABLED = false;
    public const int AUTO_SAVE_INTERVAL = 300;
    public const string APPLICATION_ID_LINTROVA = QVApp.ApplicationId;

    private static readonly DateTime landSaleStart = new(2018, 7, 31, 10, 0, 0, DateTimeKind.Utc);
    private static readonly DateTime landSaleEnd = new(2018, 8, 9, 10, 0, 0, DateTimeKind.Utc);
    private static readonly DateTime babyPackEnd = new(2018, 9, 25, 23, 59, 59, DateTimeKind.Utc);

    private static State My => Session.Of<State>();

    /// <summary>The whole game runs for a child: no purchases. A change counts from the next start on.</summary>
    public static bool CHILD_MODE_ON => My.ChildMode;

    public static bool ALARM_BONUSES_ENABLED => Setting("abonus_enabled", false);

    public static bool TIMED_BUNDLE_CHESTS_ENABLED => Setting("timed_bundle_chests_enabled", false);

    public static int PREMIUM_TIMED_BUNDLE_CHESTS_STATE => Setting("premium_timed_bundle_chests_state", 0);

    public static bool MANUAL_WAKE_SLEEP_ENABLED => Setting("zuvivi_sleep_manual_control_enabled", false);

    public static int PURPLE_STARS_AB_TEST => Setting("purple_star_drop_rate", 0);

    public static float LOCKED_CHEST_APPEARANCE_MULTIPLIER => Setting("locked_chest_appearance", 1f);

    public static float LOCKED_CHEST_FREQUENCY_MULTIPLIER => Setting("locked_chest_frequency", 1f);

    public static float LOCKED_CHEST_TIER_CONST => Setting("locked_chest_tier", 2f);

    /// <summary>Hours.</summary>
    public static int ZEVI_REFRESH_TIME => Setting("zevi_refresh_time", 24);

    public static bool CHALLENGE_LEVELS_OPTIONAL => Setting("challenge_levels_optional", false);

    public static int RV_CHALICE_REWARD => Store.GetInt(TQConsts.RV_CHALICE_REWARD, 1);

    public static int RV_CHALICE_COOLDOWN => Store.GetInt(TQConsts.RV_CHALICE_COOLDOWN, -1);

    public static int RV_CHALICE_DAILY_THRESHOLD => Store.GetInt(TQConsts.RV_CHALICE_DAILY_THRESHOLD, 2);

    public static int RV_ZUVIVI_SLEEP_COOLDOWN => Store.GetInt(TQConsts.RV_ZUVIVI_SLEEP_COOLDOWN, 1440);

    public static int RV_ZUVIVI_SLEEP_DAILY_THRESHOLD => Store.GetInt(TQConsts.RV_ZUVIVI_SLEEP_DAILY_THRESHOLD, 2);

    public static string FRIENDS_INVITE_URL => Store.GetString(TQConsts.FRIENDS_INVITE_URL);

    public static bool MINUTE_TRACKING_ENABLED => Store.GetBool(TQConsts.MINUTE_TRACKING_ENABLED, true);

    public static bool LOOT_BOX_INFO_ENABLED => Store.GetBool(LOOT_BOX_INFO_ENABLED_FIELD);

    public static bool UPDATE_OPTIMISATION_ENABLED => Store.GetBool(TQConsts.UPDATE_OPTIMISATION_ENABLED, true);

    public static int FRIENDS_NOTIFICATIONS_POLLING_INTERVAL =>
        Store.GetInt(FRIENDS_NOTIFICATIONS_POLLING_INTERVAL_FIELD, FRIENDS_NOTIFICATIONS_POLLING_INTERVAL_DEFAULT);

    public static bool FRIEND_REPORTING_ENABLED => Store.GetBool(REPORTING_ENABLED, true);

    public static bool CRM_SERVER_ATTRIBUTES_ENABLED => crmUseServerAttributes;

    /// <summary>Seconds.</summary>
    public static int PROGRESSION_HOME_DUPE_DURATION =>
        Store.GetInt(PROGRESSION_DUPE_DURATION_HOME_FIELD, PROGRESSION_DUPE_DURATION_HOME_DEFAULT);

    /// <summary>Seconds.</summary>
    public static int PROGRESSION_EVENT_DUPE_DURATION =>
        Store.GetInt(PROGRESSION_DUPE_DURATION_EVENT_FIELD, PROGRESSION_DUPE_DURATION_EVENT_DEFAULT);

    public static bool PROGRESS_LOSS_DETECTION_ENABLED => Store.GetBool(TQConsts.PROGRESS_LOSS_DETECTION_ENABLED, true);

    private static IPersistencyService Store => PersistencyService.Instance;

    private static T Setting<T>(string key, T otherwise) =>
        Context.GetInstance().GetData(SETTINGS__CONTEXT_KEY, key) is { } value ? (T)value : otherwise;

    private sealed class State
    {
        public readonly bool ChildMode = Preferences.GetInt("child_mode_on") == 1;
        public bool CompleteTransactions = true;
    }
}
