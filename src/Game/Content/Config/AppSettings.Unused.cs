namespace Zuvivi.Content;

// The game itself doesn't call these.
public static partial class AppSettings
{
    public static int buildNumber => 0;

    public static string bundleIdentifier => "";
}
