namespace Zuvivi.App;

/// <summary>Fills the settings when the app starts. Secrets of services that aren't reached from here stay empty.</summary>
public static class ContextInitializer
{
    private static readonly string[] adjustEvents =
    [
        "event_day_7",
        "event_day_30",
        "event_first_purchase",
        "event_level_1_complete",
        "event_level_5_complete",
        "event_level_10_complete",
        "event_level_20_complete",
        "event_level_30_complete",
        "event_level_100_complete",
        "event_home_unlocked",
        "event_chest_open5plus",
        "event_chest_open7plus",
    ];

    public static void Initialize() =>
        ContextBuilder
            .Create()
            .BeginContext("ctx/common")
            .PutData("shared_s", "")
            .EndContext()
            .BeginContext("AnalyticsService")
            .PutData("ApplicationId", QVApp.ApplicationId)
            .PutData("AdjustAppToken", "")
            .PutData("AdjustAttributionEventToken", "...")
            .PutData("AdjustRevenueEventToken", "")
            .PutData("AdjustCustomEventTokenMap", adjustEvents.ToDictionary(name => name, _ => ""))
            .PutData("PayloadExtras", new Dictionary<string, Func<string>>())
            .EndContext()
            .BeginContext("GDPRClientService")
            .PutData("GDPRSkipConsentApproval", false)
            .PutData("HashSecretCode", "")
            .PutData("RollbackTimeScaleValue", 1f)
            .EndContext()
            .BeginContext("ctx/gamebackend")
            .PutData("gameBackendAdapter", "Gamesparks")
            .PutData("enabledModules", GameBackendService.EnabledModules)
            .EndContext()
            .BeginContext("ctx/crmservice")
            .EndContext()
            .BeginContext(TQConsts.SETTINGS__CONTEXT_KEY)
            .PutData(TQConsts.SETTINGS__KEY__IAP_ACTIVE_ITEMS_FILTER_ENABLED, false, overwrite: true)
            .PutData(TQConsts.SETTINGS__KEY__REWARDED_VIDEO_ENABLED, true, overwrite: true);
}
