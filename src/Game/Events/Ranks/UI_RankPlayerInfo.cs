namespace Zuvivi.Events;

/// <summary>A row of an event's leaderboard, with a button that visits the player's camp.</summary>
public sealed class UI_RankPlayerInfo : RankRow
{
    [Authored]
    private SceneObject btn_Home { get; set; } = null!;

    /// <param name="isRobot">Has no camp: the showcase friend's is visited.</param>
    public void SetInfo(int num, string? name, string? avatar, int score, string? uid, bool isRobot)
    {
        GameUtil.GetUserUid(out string own);
        Show(num, name, avatar, score, uid == own);
        btn_Home.SetActive(uid != own);
        btn_Home.OnClick(() => FriendsSystem.Instance.VisitCamp(isRobot ? FriendsSystem.Instance.GetCoraluneUser_UID() : uid));
    }
}
