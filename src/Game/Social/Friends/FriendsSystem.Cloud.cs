namespace Zuvivi.Social;

// What the cloud copy needs.
public static partial class FriendsSystem
{
    [Pending] public static void ProgressSnapMessage(DateTime time) { }
}
