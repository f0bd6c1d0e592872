namespace Zuvivi.Content;

/// <summary>How a day of a login calendar stands.</summary>
public enum LoginRewardItemState
{
    None = 1,
    isCollectedBefore = 2,
    isMiss = 3,
    isTodayNeverCollect = 4,
    isTodayHasCollected = 5,
    isFuture = 6,
}

/// <summary>One day of a login calendar.</summary>
public sealed class LoginRewardItemData
{
    public int rewardNumIndex { get; init; }

    public string templateName { get; init; } = "";

    public int count { get; init; }

    public LoginRewardItemState rewardItemState { get; set; }

    public void SetRewardItemState(LoginRewardItemState state) => rewardItemState = state;
}
