/*
 * Holds the time limit and the reward of one attempt, filled from a table row or through Init.
 * GetTimeLimit adapts the table's time to a variant and the attempt's difficulty, and TimeLimit
 * does so for the variant fixed in the config. The reward is kept as an ID, and Reward finds its
 * definition when asked.
 */
namespace Zuvivi.BattlePass;

/// <summary>One attempt of a challenge level: its time and its reward.</summary>
public sealed class ChallengeLevelData
{
    public const ChallengeLevelV2VariantID Variant = (ChallengeLevelV2VariantID)TolmiraAppConfig.CHALLENGE_LEVEL_VARIANT;

    private float m_timeLimit;
    /// <summary>
    /// Used only for Level1 in Variant5, where it replaces the table's time unscaled.
    /// </summary>
    private float m_v1TimeLimit;
    private string m_rewardID = "";

    public ChallengeLevelData() { }

    /// <summary>
    /// The attempt is the ending of the column names: "1" reads "Challenge Reward 1" and "Reward
    /// Dupe Cost Gems 1".
    /// </summary>
    public ChallengeLevelData(ExcelRow row, string attempt, float timeLimit, ChallengeLevelDifficultyID difficulty, float v1TimeLimit) =>
        Init(timeLimit, row["Challenge Reward " + attempt], row["Reward Dupe Cost Gems " + attempt], difficulty, v1TimeLimit);

    public ChallengeLevelDifficultyID Difficulty { get; private set; }

    public float TimeLimit => GetTimeLimit(Variant);

    /// <summary>Looked up on use, so that level rows can be read without the item definitions.</summary>
    public MatchObjectDefinition? Reward
    {
        get
        {
            // An empty ID gives null silently and an unknown one gives null after an error
            // message, so callers have to handle null.
            if (MatchObjectDefinition.ContainsKey(m_rewardID))
                return MatchObjectDefinition.GetDefinition(m_rewardID);
            if (m_rewardID.Length > 0)
                GuiManager.ErrorMessage("Challenge Level Data cannot find reward by ID: " + m_rewardID);
            return null;
        }
    }

    /// <summary>What the reward costs once more.</summary>
    public int RewardDupeCostGems { get; private set; }

    public void Init(float timeLimitSeconds, string rewardID, int rewardDupeCost, ChallengeLevelDifficultyID difficulty, float v1TimeLimit)
    {
        (m_timeLimit, m_v1TimeLimit, Difficulty) = (timeLimitSeconds, v1TimeLimit, difficulty);
        (m_rewardID, RewardDupeCostGems) = (rewardID, rewardID.Length > 0 ? rewardDupeCost : 0);
    }

    /// <summary>
    /// Whatever no arm names keeps the table's time, such as all of Variant2 and the levels after
    /// the first in Variant4.
    /// </summary>
    public float GetTimeLimit(ChallengeLevelV2VariantID variant) =>
        (variant, Difficulty) switch
        {
            (ChallengeLevelV2VariantID.Variant1_Easier, _)
            or (ChallengeLevelV2VariantID.Variant4_EasierFirstPartOnly, ChallengeLevelDifficultyID.Level1) => Scaled(1.25f),
            (ChallengeLevelV2VariantID.Variant3_Harder, ChallengeLevelDifficultyID.Level1) => Scaled(0.75f),
            (ChallengeLevelV2VariantID.Variant3_Harder, ChallengeLevelDifficultyID.Level2) => Scaled(0.85f),
            (ChallengeLevelV2VariantID.Variant3_Harder, ChallengeLevelDifficultyID.Level3) => Scaled(0.9f),
            (ChallengeLevelV2VariantID.Variant5_V1TimesPlus2Levels, ChallengeLevelDifficultyID.Level1) => m_v1TimeLimit,
            _ => m_timeLimit,
        };

    /// <summary>
    /// Rounds to whole seconds, with halves going to the even one: 90 * 1.25 = 112.5 becomes 112,
    /// and 90 * 0.75 = 67.5 becomes 68.
    /// </summary>
    private float Scaled(float factor) => MathF.Round(m_timeLimit * factor, MidpointRounding.ToEven);
}
