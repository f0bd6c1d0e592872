namespace Zuvivi.BattlePass;

public sealed partial class ChallengeActiveManager
{
    [Pending] public List<string> GetLevelRewards(LevelData level) => [];
    [Pending] public void OnClickBtn_BackToCampWithCompleted() { }
    [Pending] public void OnClickBtn_BackToCampWithMidway() { }

    /// <summary>Opens the result panel of a ladder level, on the normal layer.</summary>
    [Pending] public void ShowResultPanel(bool completed) { }

    /// <summary>Opens "UIPanel_ChallengeActiveLevel" on the popup layer.</summary>
    [Pending] public void ShowLadderPanel() { }
}
