namespace Zuvivi.App;

// The game itself doesn't call these.
public static partial class QVApp
{
    public static string? PlatformStr => Core("platformstr", "KEY__PLATFORM_STR") as string;

    public static string? EnvironmentStr => Core("environmentstr", "KEY__ENVIRONMENT_STR") as string;

    public static QVMode RunMode => Core("apprunmode", "KEY__APP_RUN_MODE") is QVMode mode ? mode : QVMode.DEBUG;

    public static string? BundleID => Core("bundleid", "KEY__BUNDLE_ID") as string;

    public static int AppBuildNumber => Core("bundlebuildnumber", "KEY__BUNDLE_BUILD_NUMBER") is int number ? number : -1;
}
