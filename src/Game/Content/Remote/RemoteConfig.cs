using System.Text.Json;

namespace Zuvivi.Content;

/// <summary>
/// The values that the publisher's remote configuration delivers: texts by key, each with a built-in default, and with
/// variants for groups of players. The first value seen for a key holds for the whole run.
/// </summary>
public sealed partial class RemoteConfig : SingletonClass<RemoteConfig>
{
    private const string TypeConfig = "_TypeConfig";
    private const string DefaultConfig = "defaultConfig";

    internal readonly Dictionary<string, string> remoteJsonConfig = new(StringComparer.Ordinal);

    /// <summary>Players who came later than this never see the packs for player groups.</summary>
    private readonly DateTime timeDailyPackNotShow = new(2023, 5, 4, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>Seconds between two uploads of the camp.</summary>
    public int FirestoreSaveInterval => 300;

    public int DaysNewAccount => 3;

    public float MarketDiscount => 0.5f;

    public int MarketGems => 30;

    public List<string> MarketShowElements => [];

    /// <summary>The address of the content server; empty when the game brings all its content along.</summary>
    public string CDNDownLoadPath { get; set; } = "";

    /// <summary>Which dressing the home scene wears.</summary>
    public string SceneDressType => TryGetRemoteConfig(DEBUG_DressSceneType) is { Length: > 0 } dress ? dress : "dress1";

    public bool IsUseDress1 => SceneDressType == "dress1";

    public bool IsUseDefault => SceneDressType is "" or "default";

    /// <summary>What the fourth premium land costs.</summary>
    public Dictionary<string, object?> PremiumLand4Info =>
        TryGetRemoteConfig(LevelHomeFourPremiumLand) is { Length: > 0 } json ? Json.ReadDict(json) : [];

    public string TryGet_LoopPackJson => TryGetRemoteConfig(oneLoopPack);

    public string TryGet_StarterOneTimePackJson => TryGetRemoteConfig(startertOneTimePack);

    public string TryGet_DailyLimitPackJson => TryGetRemoteConfig(dailyLimitPack);

    public string TryGet_ThemePackJson => TryGetRemoteConfig(themePack);

    /// <summary>The value for this player; empty when there is none. It never fails.</summary>
    public string TryGetRemoteConfig(string? key)
    {
        if (string.IsNullOrEmpty(key))
            return "";
        try
        {
            if (!remoteJsonConfig.TryGetValue(key, out string? value))
            {
                value = NorvikSdk.GetRemoteConfigString(key) is { Length: > 0 } remote ? remote : DefaultOf(key);
                if (value.Length == 0)
                    return "";
                remoteJsonConfig[key] = value;
                OnEnterKey(key, value);
            }
            return TryGetConfigByUserType(key, value);
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp("[TryGetRemoteData] Error:" + e.Message);
            return "";
        }
    }

    /// <summary>Asks again for a key whose first value has run out.</summary>
    /// <returns>Whether the value has changed.</returns>
    public bool Refresh(string key)
    {
        if (NorvikSdk.GetRemoteConfigString(key) is not { Length: > 0 } value || value == remoteJsonConfig.GetValueOrDefault(key))
            return false;
        remoteJsonConfig[key] = value;
        OnEnterKey(key, value);
        return true;
    }

    /// <summary>The variant's name of the first player group in a list that this player belongs to.</summary>
    public string TryGetData(string configJson) =>
        Json.Read<List<ConfigTypeData>>(configJson)?.FirstOrDefault(GameUtil.TryGetConfigType)?.targetCfg ?? DefaultConfig;

    /// <summary>Asks for the values of all lifetime cards, so that they are known early.</summary>
    public void TryGetPermanentCard()
    {
        for (int i = 1; i <= PremiumShopSystem.PermanentCardCount; i++)
            TryGetRemoteConfig($"{PermanentCard_Prefix}{i}");
    }

    /// <summary>True for players who first played before the packs for player groups ended.</summary>
    public bool IsDisplayUserLayerPack() =>
        InnerMetrics.FirstSession.ConvertUtcTime() is var first && first > DateTime.UnixEpoch && first <= timeDailyPackNotShow;

    private string TryGetConfigByUserType(string key, string value)
    {
        if (key.EndsWith(TypeConfig, StringComparison.Ordinal) || VariantsOf(key, value) is not { } variants)
            return value;
        string groups = TryGetRemoteConfig(key + TypeConfig);
        if (variants.TryGetValue(groups.Length == 0 ? DefaultConfig : TryGetData(groups), out var variant))
            return variant.ValueKind == JsonValueKind.String ? variant.GetString()! : variant.GetRawText();
        MyDebug.LogErrorSp("ConfigError");
        return "";
    }

    private static Dictionary<string, JsonElement>? VariantsOf(string key, string value)
    {
        if (!value.Contains(DefaultConfig, StringComparison.Ordinal))
            return null;
        try
        {
            var variants = JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(value);
            return variants?.ContainsKey(DefaultConfig) == true ? variants : null;
        }
        catch (JsonException e)
        {
            RemoteValue.ReportIgnored(key, e.Message);
            return null;
        }
    }
}
