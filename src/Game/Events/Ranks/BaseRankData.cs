namespace Zuvivi.Events;

/// <summary>The older form of a standing.</summary>
public sealed class BaseRankData
{
    public string? Uid;
    public string? UserName;
    public string? AvatarUrl;
    public int Rank;
    public int Point;

    public bool IsSelf => IsUIDSelf(Uid);

    public static bool IsUIDSelf(string? uid) => uid is not null && GameUtil.IsSelf(uid);

    public void LoadData(Dictionary<string, object?> values)
    {
        if (values.ContainsKey("rank"))
            Rank = RankJson.Number(values, "rank") + 1;
        if (values.ContainsKey("score"))
            Point = RankJson.Number(values, "score");
        Uid = RankJson.Text(values, "uid") ?? Uid;
        UserName = RankJson.Text(values, "name") ?? UserName;
        AvatarUrl = RankJson.Text(values, "profile") ?? AvatarUrl;
    }
}
