namespace Zuvivi.BattlePass;

/// <summary>One attempt of a challenge level: its time and its reward.</summary>
[Pending]
public partial class ChallengeLevelData
{
    public ChallengeLevelData()
    {
    }

    public ChallengeLevelData(ExcelRow row, string suffix, float timeLimit, ChallengeLevelDifficultyID difficulty, float timeLimit_Version1) =>
        Init(timeLimit, row["Reward " + suffix], row["Dupe Cost " + suffix], difficulty, timeLimit_Version1);

    public ChallengeLevelDifficultyID Difficulty { get; private set; }

    public float TimeLimit { get; private set; }

    public MatchObjectDefinition? Reward { get; private set; }

    /// <summary>What the reward costs once more.</summary>
    public int RewardDupeCostGems { get; private set; }

    public void Init(float timeLimit, string rewardID, int dupeCost, ChallengeLevelDifficultyID difficulty, float timeLimit_Version1) =>
        (TimeLimit, RewardDupeCostGems, Difficulty) = (timeLimit, dupeCost, difficulty);
}
