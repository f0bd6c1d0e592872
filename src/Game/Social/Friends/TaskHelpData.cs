namespace Zuvivi.Social;

/// <summary>A daily task with which a friend can help.</summary>
/// <param name="NeedCount">What is asked of the helper.</param>
/// <param name="EndTime">UTC ticks.</param>
public sealed record TaskHelpData(
    string QuestID,
    int NeedCount,
    int TotalCount,
    int RewardGroupIndex,
    int FinishedRewardCount,
    bool IsBuyVip,
    long EndTime
)
{
    public bool HelpCompleted { get; private set; }

    public string HelpUid { get; private set; } = "";

    public string HelpName { get; private set; } = "";

    public string HelpAvatar { get; private set; } = "";

    public int HelpPower { get; private set; }

    public int HelpGender { get; private set; }

    public int HelpLikes { get; private set; }

    public void SetCompleted(string uid, string name, string avatar, int power, int gender, int likes) =>
        (HelpCompleted, HelpUid, HelpName, HelpAvatar, HelpPower, HelpGender, HelpLikes) = (true, uid, name, avatar, power, gender, likes);
}
