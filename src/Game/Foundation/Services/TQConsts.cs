namespace Zuvivi.Foundation;

/// <summary>Names and numbers that several features share.</summary>
public static class TQConsts
{
    public const int EVENT_POPUP_ZUVIVI_POWER = 7;
    public const float GEM_COST_PER_EVENT_CURRENCY_EVENT_OVER_OFFER = 0.15f;
    public const int NUMBER_OF_REWARDS_TO_UNLOCK_EVENT_OVER_OFFER = 3;
    public const int AUTO_SAVE_INTERVAL_DEFAULT = 300;
    public const int FRIENDS_REPORT_MIN_CHARACTER = 1;
    public const int SYNC_DATA_VERSION_KEY = -1;
    public const int RIGGED_VICTORY_MIN = 0;
    public const int RIGGED_VICTORY_MAX = 5;
    public const int RIGGED_VICTORY_SLOT = 4;
    public const int PROGRESSION_DUPE_DURATION_HOME_DEFAULT = 3600;
    public const int PROGRESSION_DUPE_DURATION_EVENT_DEFAULT = 600;
    public const int FRIENDS_NOTIFICATIONS_POLLING_INTERVAL_DEFAULT = 30;
    public const bool FRIENDS_ENABLED_DEFAULT = true;

    // Remote settings, and the keys under which the store keeps them.
    public const string AUTO_SAVE_INTERVAL_FIELD = "autoSaveInterval";
    public const string BABY_ZUVIVI_PACK_TWO_FIELD = "enableBabyZuviviPackTwo";
    public const string BABY_ZUVIVI_PACK_TWO_TOGGLE = "baby_zuvivi_pack_two_enabled";
    public const string ASSET_BUNDLE_ENABLED = "asset_bundle_enabled";
    public const string MINUTE_TRACKING_ENABLED = "minute_tracking_enabled";
    public const string PROGRESS_LOSS_DETECTION_ENABLED = "ploss_detection_enabled";
    public const string USE_EOS_FOR_EVENTS = "use_eos_for_events";
    public const string RV_CHALICE_REWARD = "rv_chalice_reward";
    public const string RV_CHALICE_COOLDOWN = "rv_chalice_cooldown";
    public const string RV_CHALICE_DAILY_THRESHOLD = "rv_chalice_daily_limit";
    public const string RV_ZUVIVI_SLEEP_COOLDOWN = "rv_zuvivi_sleep_cooldown";
    public const string RV_ZUVIVI_SLEEP_DAILY_THRESHOLD = "rv_zuvivi_sleep_limit";
    public const string FRIENDS_INVITE_URL = "friends_invite_url";
    public const string PROGRESSION_DUPE_DURATION_HOME_FIELD = "progressionDupeDurationHome";
    public const string PROGRESSION_DUPE_DURATION_EVENT_FIELD = "progressionDupeDurationEvent";
    public const string LOOT_BOX_INFO_ENABLED_FIELD = "lootBoxInfoEnabled";
    public const string FRIENDS_NOTIFICATIONS_POLLING_INTERVAL_FIELD = "friendsNotificationsPollingInterval_v2";
    public const string FRIENDS_ENABLED_FIELD = "friendsEnabledField";
    public const string UPLOAD_CAMP_TO_NAKAMA = "upload_camp_to_nakama_enabled";
    public const string REPORTING_ENABLED = "reporting_enabled";
    public const string UPDATE_OPTIMISATION_ENABLED = "update_optimisation_enabled";
    public const string CRM_SERVER_ATTRIBUTES_ENABLED = "crm_server_attributes_enabled";

    public const string SETTINGS__CONTEXT_KEY = "tqsettingsctx";
    public const string SETTINGS__KEY__IAP_ACTIVE_ITEMS_FILTER_ENABLED = "sttg/iapitemfilterenabled";
    public const string SETTINGS__KEY__REWARDED_VIDEO_ENABLED = "sttg/rewardedenabled";
    public const string SETTINGS__KEY__INITIAL_GEM_AMOUNT = "sttg/initialgemamount";
    public const string SETTINGS__KEY__HOME_CAP_VALUE_FIX_EXECUTED = "sttg/homecapvaluefixexecuted";

    public const string STORE_TYPE__EGG_SHOP = "egg_shop";
    public const string STORE_TYPE__IAP = "iap";
    public const string STORE_TYPE__BUILD_SHOP = "build_shop";
    public const string STORE_TYPE__SHOP = "shop";
    public const string STORE_TYPE__PREMIUM_LAND = "premium_land";
    public const string STORE_TYPE__PREMIUM_LAND_2 = "premium_land_2";
    public const string STORE_TYPE__PREMIUM_LAND_2C = "premium_land_2c";
    public const string STORE_TYPE__PREMIUM_LAND_3 = "premium_land_3";
    public const string STORE_TYPE__STARTER_PACK = "starter_pack";
    public const string STORE_TYPE__EVENT_OFFER = "event_offer";
    public const string STORE_TYPE__TIMED_BUNDLE_CHEST = "timedbundlechest";
    public const string STORE_FUNNEL_EVENT_TYPE__STORE_OPEN = "storeOpen";
    public const string STORE_FUNNEL_EVENT_TYPE__ITEM_CLICKED = "itemClicked";
    public const string STORE_FUNNEL_EVENT_TYPE__CANCEL = "cancel";
    public const string STORE_FUNNEL_EVENT_TYPE__FAIL = "fail";
    public const string STORE_FUNNEL_EVENT_TYPE__SUCCESS = "success";
    public const string STORE_FUNNEL_EVENT_TYPE__RESTORE = "restore";
    public const string STORE_FUNNEL_EVENT_TYPE__STARTER_PACK_CLICKED = "starterPackClicked";
    public const string CLOUD_FUNNEL_EVENT__UPLOAD_SAVE = "upload_save";
    public const string FUNNEL_SCREEN__MAP = "map";

    public const string BUNDLE__STARTER_PACK_BUNDLE = "starter_pack_bundle";
    public const string BUNDLE__STARTER_PACK = "starter_pack";
    public const string BUNDLE__STARTER_PACK_EXPIRED_BUNDLE = "starter_pack_expired_bundle";
    public const string BUNDLE__STARTER_PACK_GOLDCHEST_BUNDLE = "starter_pack_goldchest_bundle";
    public const string BUNDLE__REMOTE_TIMED_BUNDLE_TEST = "remotetimedbundle_test";
    public const string BUNDLE__BABY_ZUVIVIS_2 = "baby_zuvivis_2";

    /// <summary>With a number from 1 to 9.</summary>
    public const string BUNDLE__TIMED_BUNDLE_CHEST_PREFIX = "TimedBundleChest_";
    public const string PERSISTENCY_KEY__BUNDLE_STATUS_KEY_PREFIX = "bundlestatus/";
    public const string PERSISTENCY_KEY__TIMER_MANAGER_DATA = "tq__timermanager";
    public const string GOOGLE_PLAY_LINK = "---";
    public const string APPLE_STORE_LINK = "---";
    public const string TAG_FIELD_DEFAULT = "default";

    /// <summary>Gems for one more spin, by the number of spins before it.</summary>
    public static IReadOnlyList<int> EVENT_DOUBLE_SPIN_COSTS { get; } = [170, 20, 40, 80, 160, 320];

    /// <summary>Set by the remote settings.</summary>
    public static bool crmUseServerAttributes
    {
        get => Session.Of<State>().CrmUsesServerAttributes;
        set => Session.Of<State>().CrmUsesServerAttributes = value;
    }

    private sealed class State
    {
        public bool CrmUsesServerAttributes;
    }
}
