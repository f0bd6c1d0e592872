namespace Zuvivi.Events;

/// <summary>The records of the rank charts.</summary>
public static partial class RisingOnTheChartsData
{
    /// <summary>One stage of a chart's ladder.</summary>
    public sealed record ProgressData(int Level, int Score, GoodsData Reward);

    /// <summary>One player's standing in a group.</summary>
    public sealed class ShowData
    {
        public string? uid;
        public string? name;
        public int score;
        public string? avatar;
        public string? groupid;
        public string? lastRankKey;
        public string? endTime;
        public string? updatetime;

        /// <summary>The place, from 1.</summary>
        public int Rank;

        public bool IsSelf => IsUIDSelf();

        public static ShowData Read(Dictionary<string, object?> values) =>
            new()
            {
                uid = RankJson.Text(values, "uid"),
                name = RankJson.Text(values, "name"),
                score = RankJson.Number(values, "score"),
                avatar = RankJson.Text(values, "avatar"),
                groupid = RankJson.Text(values, "groupID"),
                lastRankKey = RankJson.Text(values, "lastRankKey"),
                updatetime = RankJson.Text(values, "updatetime"),
            };

        public bool IsUIDSelf()
        {
            GameUtil.GetUserUid(out string own);
            return !own.IsNullOrEmpty() && own == uid;
        }
    }
}
