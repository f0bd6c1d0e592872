namespace Zuvivi.Content;

/// <summary>The kind of reward for an ad that a dialog offers.</summary>
public enum ADRewardType
{
    None = 0,
    WaitForSet = 1,
    Energy = 2,
    SleeperTime = 3,
    LevelTime = 4,
    ReduceOpenChestCost = 5,
    RefreshBPWeeklyTrade = 6,
    Premium_1 = 7,
    Premium_2 = 8,
}
