namespace Zuvivi.Social;

// Members of the agreed interface that the game itself doesn't use.
public static partial class RestoreUtils
{
    public static string FacebookId => My.Profile?.Id ?? "";

    public static string FacebookName => My.Profile?.Name ?? "";

    public static string FacebookPicture => My.Profile?.Picture ?? "";
}
