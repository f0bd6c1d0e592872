namespace Zuvivi.Social;

// The game itself doesn't call these.
public static partial class RestoreUtils
{
    public static string FacebookId => My.Profile?.Id ?? "";

    public static string FacebookName => My.Profile?.Name ?? "";

    public static string FacebookPicture => My.Profile?.Picture ?? "";
}
