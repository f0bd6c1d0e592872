/*
 * Fills the reward slots of a challenge and the time limit of the next attempt, for which the
 * number of wins serves as the index.
 */
namespace Zuvivi.BattlePass;

/// <summary>The three attempts of a challenge in the level info panel.</summary>
public sealed class Component_ChallengeUIHolder_v2 : Component
{
    [Authored]
    private Label ChallengeTimeLimit { get; set; } = null!;

    [Authored]
    private Component_ChallengeReward[] Rewards { get; set; } = [];

    public static string GetTimeLimitText(LevelData level) =>
        $"{LocalizedText.Time_Limit} {Component_LevelTimer.FormatTimeSpan(level.GetChallengeTimeLimit(level.TimesWon))}";

    public void Init(LevelData levelData)
    {
        // Attempts are won in order: with TimesWon at 1, slot 0 shows its trophy and the later
        // slots their prizes.
        for (int i = 0; i < Rewards.Length; i++)
            Rewards[i].Init(levelData.GetChallengeReward(i), i < levelData.TimesWon, (int)levelData.GetChallengeTimeLimit(i));
        ChallengeTimeLimit.Text = GetTimeLimitText(levelData);
    }
}
