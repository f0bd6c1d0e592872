using System.Globalization;

namespace Zuvivi.Content;

/// <summary>Which version this is, and which ones the publisher announces.</summary>
public sealed class GameVersionHelper : SingletonClass<GameVersionHelper>
{
    /// <summary>Assumed wherever a version text is missing.</summary>
    private const string defaultVersion = "1.2.9";

    public string GetLocalVersion() =>
        NorvikSdk.GetConfig(NorvikSdk.CONFIG_KEY_VERSION_NAME) is { Length: > 0 } version and not "_" ? version : defaultVersion;

    /// <summary>The installed version without its dots.</summary>
    public int GetLocalVersionInt() => UExt.Int32(GetLocalVersion().Replace(".", ""));

    public string GetRemoteConfigVersion() => Remote("check_version", defaultVersion);

    /// <summary>The lowest version that starts without a prompt.</summary>
    public string GetRemoteMajorVersion() => Remote("check_majorversion", defaultVersion);

    public bool IsLastVersion() => CompareLocalVersion(GetRemoteConfigVersion(), CompareOption.LargeOrEqual);

    public bool IsMajorVersion() => CompareLocalVersion(GetRemoteMajorVersion(), CompareOption.LargeOrEqual);

    public bool NeedForceUpdate() => Remote("check_majorversion_force", "").Split('|').Contains(GetLocalVersion());

    public bool CompareLocalVersion(string? version, CompareOption option) => CompareVersion(GetLocalVersion(), version, option);

    /// <summary>Whether the first version is later than the second, or whatever the option asks.</summary>
    public bool CompareVersion(string? versionA, string? versionB, CompareOption option)
    {
        switch (option)
        {
            case CompareOption.Large:
                return IsLater(versionA, versionB);
            case CompareOption.LargeOrEqual:
                return !IsLater(versionB, versionA);
            case CompareOption.Small:
                return IsLater(versionB, versionA);
            case CompareOption.SmallOrEqual:
                return !IsLater(versionA, versionB);
            case CompareOption.Equal:
                return versionA == versionB;
            default:
                MyDebug.LogErrorSp("CompareVersion error!");
                return false;
        }
    }

    public bool CanSendRemindEmail(string? version, CompareOption option) =>
        !IsLastVersion() && CompareVersion(GetRemoteConfigVersion(), version, option);

    public bool CanSendRewardEmail(string? version, CompareOption option) =>
        IsLastVersion() && CompareVersion(GetRemoteConfigVersion(), version, option);

    private static string Remote(string key, string otherwise) =>
        RemoteConfig.Instance.TryGetRemoteConfig(key) is { Length: > 0 } value ? value : otherwise;

    private static bool IsLater(string? versionA, string? versionB)
    {
        int[] a = GetAppVersion(versionA);
        int[] b = GetAppVersion(versionB);
        for (int i = 0; i < a.Length && i < b.Length; i++)
            if (a[i] != b[i])
                return a[i] > b[i];
        return a.Length > b.Length;
    }

    private static int[] GetAppVersion(string? content) =>
        [
            .. (content.IsNullOrEmpty() ? defaultVersion : content)
                .Split('.')
                .Select(part => int.TryParse(part, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : 0),
        ];
}
