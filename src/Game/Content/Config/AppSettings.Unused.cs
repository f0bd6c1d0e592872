namespace Zuvivi.Content;

// Members of the agreed interface that the game itself doesn't use.
public static partial class AppSettings
{
    public static int buildNumber => 0;

    public static string bundleIdentifier => "";
}
