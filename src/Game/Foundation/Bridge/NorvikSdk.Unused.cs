namespace Zuvivi.Foundation;

// The game itself doesn't call these.
public static partial class NorvikSdk
{
    public static void MMRemoveKey2(string collectionName, string key) => Do("mmRemoveKey2", collectionName, key);

    public static bool MMContainsKey2(string collectionName, string key) => Ask(false, "mmContainsKey2", collectionName, key);

    public static void MMSetStringValue2(string collectionName, string key, string value) =>
        Do("mmSetStringValue2", collectionName, key, value);

    public static string MMGetStringValue2(string collectionName, string key, string defaultValue) =>
        Ask(defaultValue, "mmGetStringValue2", collectionName, key, defaultValue);

    public static void MMSetIntValue2(string collectionName, string key, int value) => Do("mmSetIntValue2", collectionName, key, value);

    public static int MMGetIntValue2(string collectionName, string key, int defaultValue) =>
        Ask(defaultValue, "mmGetIntValue2", collectionName, key, defaultValue);

    public static void MMSetLongValue2(string collectionName, string key, long value) => Do("mmSetLongValue2", collectionName, key, value);

    public static long MMGetLongValue2(string collectionName, string key, long defaultValue) =>
        Ask(defaultValue, "mmGetLongValue2", collectionName, key, defaultValue);

    public static void MMSetBoolValue2(string collectionName, string key, bool value) => Do("mmSetBoolValue2", collectionName, key, value);

    public static bool MMGetBoolValue2(string collectionName, string key, bool defaultValue) =>
        Ask(defaultValue, "mmGetBoolValue2", collectionName, key, defaultValue);

    /// <summary>The master switch of all calls.</summary>
    public static bool DebugMono
    {
        get => My.IsOn;
        set => My.IsOn = value;
    }

    public static void OnExit() => Do("onQuit");

    public static bool HasRewardedInterstitial() => Ask(false, "hasRewardedInterstitial");

    public static void PlayerFinder() => Do("playerFinder");

    public static void ShowSavedGameUI() => Do("showSavedGamesUI");

    public static string EncodeParams(string dataStr) => Ask("", "encodeParams", dataStr);
}
