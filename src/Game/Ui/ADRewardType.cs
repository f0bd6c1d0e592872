namespace Zuvivi.Ui;

/// <summary>What watching a video gives.</summary>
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
