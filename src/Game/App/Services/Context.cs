namespace Zuvivi.App;

/// <summary>The app's settings that stand from the start, in named groups.</summary>
public sealed class Context
{
    private readonly Dictionary<string, KeyValueContainer<string, object>> contextMap = [];

    public static Context GetInstance() => Session.Of<Context>();

    /// <summary>Forgets all groups.</summary>
    public static void Destroy() => Session.Forget<Context>();

    /// <summary>Makes a group. One that exists stays as it is, unless it shall be replaced.</summary>
    public bool CreateContext(string? name, bool overwrite = false)
    {
        if (!name.IsNullOrEmpty() && (overwrite || !contextMap.ContainsKey(name)))
            contextMap[name] = new KeyValueContainer<string, object>(name);
        return true;
    }

    public bool HasContext(string? name) => Find(name) is not null;

    public object? GetData(string? contextName, string? key) => key.IsNullOrEmpty() ? null : Find(contextName)?.Get(key);

    public void PutData(string? contextName, string? key, object value, bool overwrite = false)
    {
        if (!key.IsNullOrEmpty())
            Find(contextName)?.Put(key, value, overwrite);
    }

    public void RemoveData(string? contextName, string? key) => Find(contextName)?.Remove(key);

    public bool ContainsData(string? contextName, string? key) => Find(contextName)?.Contains(key) == true;

    private KeyValueContainer<string, object>? Find(string? name) => name.IsNullOrEmpty() ? null : contextMap.GetValueOrDefault(name);
}

/// <summary>Writes several groups of settings in one expression.</summary>
public sealed class ContextBuilder
{
    public static ContextBuilder Create() => new();

    public ContextDataBuilder BeginContext(string name)
    {
        Context.GetInstance().CreateContext(name);
        return new ContextDataBuilder(this, name);
    }
}

/// <summary>Writes one group of settings.</summary>
public sealed class ContextDataBuilder(ContextBuilder contextBuilder, string contextName)
{
    public ContextDataBuilder PutData(string key, object value, bool overwrite = false)
    {
        Context.GetInstance().PutData(contextName, key, value, overwrite);
        return this;
    }

    public ContextDataBuilder RemoveData(string key)
    {
        Context.GetInstance().RemoveData(contextName, key);
        return this;
    }

    public ContextBuilder EndContext() => contextBuilder;
}

/// <summary>Fills the settings when the app starts. Secrets of services that aren't reached from here stay empty.</summary>
public static class ContextInitializer
{
    private static readonly string[] adjustEvents =
    [
        "event_day_7", "event_day_30", "event_first_purchase", "event_level_1_complete", "event_level_5_complete",
        "event_level_10_complete", "event_level_20_complete", "event_level_30_complete", "event_level_100_complete",
        "event_home_unlocked", "event_chest_open5plus", "event_chest_open7plus",
    ];

    public static void Initialize() => ContextBuilder.Create()
        .BeginContext("ctx/common")
        .PutData("shared_s", "")
        .EndContext().BeginContext("AnalyticsService")
        .PutData("ApplicationId", QVApp.ApplicationId)
        .PutData("AdjustAppToken", "")
        .PutData("AdjustAttributionEventToken", "...")
        .PutData("AdjustRevenueEventToken", "")
        .PutData("AdjustCustomEventTokenMap", adjustEvents.ToDictionary(name => name, _ => ""))
        .PutData("PayloadExtras", new Dictionary<string, Func<string>>())
        .EndContext().BeginContext("GDPRClientService")
        .PutData("GDPRSkipConsentApproval", false)
        .PutData("HashSecretCode", "")
        .PutData("RollbackTimeScaleValue", 1f)
        .EndContext().BeginContext("ctx/gamebackend")
        .PutData("gameBackendAdapter", "Gamesparks")
        .PutData("enabledModules", GameBackendService.EnabledModules)
        .EndContext().BeginContext("ctx/crmservice")
        .EndContext().BeginContext(TQConsts.SETTINGS__CONTEXT_KEY)
        .PutData(TQConsts.SETTINGS__KEY__IAP_ACTIVE_ITEMS_FILTER_ENABLED, false, overwrite: true)
        .PutData(TQConsts.SETTINGS__KEY__REWARDED_VIDEO_ENABLED, true, overwrite: true);
}
