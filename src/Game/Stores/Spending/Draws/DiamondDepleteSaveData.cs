namespace Zuvivi.Stores;

/// <summary>The player's progress in a period of the gem spending activity.</summary>
public sealed class DiamondDepleteSaveData
{
    /// <summary>Points to spend, and points spent on draws.</summary>
    public int currentScore;
    public int usedScore;

    /// <summary>Gems that don't make a full step of points yet.</summary>
    public int gotScore;
    public bool[] rewardsState = new bool[DiamondScoreCards.Most];

    /// <summary>The reward of each card; empty until the board is dealt.</summary>
    public List<GiftReward> lists = [];

    /// <summary>When the period began.</summary>
    public DateTime date;

    /// <summary>Always the default date.</summary>
    public DateTime freeDrawTime;
    public bool isFirstFree = true;

    /// <summary>The group of each card.</summary>
    public Dictionary<int, string> cardInfoDic = [];
}
