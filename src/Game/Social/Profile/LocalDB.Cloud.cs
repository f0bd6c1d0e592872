namespace Zuvivi.Social;

// What the cloud copy needs.
public static partial class LocalDB
{
    [Pending] public static int GetUserPlayTime() => 0;
    [Pending] public static string GetDudoroVtringJson() => "";
}
