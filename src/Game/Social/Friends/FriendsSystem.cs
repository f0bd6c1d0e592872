namespace Zuvivi.Social;

/// <summary>The list of friends, and visits to their camps.</summary>
[Pending]
public static partial class FriendsSystem
{
    public static void OnShareFriendSuccessCB() { }

    public static void FillCampPanel(SceneObject? panel, string name, string avatarIcon, int starCount, int powerCount, int score) { }
}
