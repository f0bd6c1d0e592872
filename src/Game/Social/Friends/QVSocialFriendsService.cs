namespace Zuvivi.Social;

/// <summary>The friends and their camps.</summary>
[Pending]
public sealed partial class QVSocialFriendsService
{
    public static void OnResponseVisitCamp(Dictionary<string, object?> dict)
    {
    }
}
