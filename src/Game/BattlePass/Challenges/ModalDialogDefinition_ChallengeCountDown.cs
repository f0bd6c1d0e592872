namespace Zuvivi.BattlePass;

/// <summary>Opens the countdown before a challenge.</summary>
public sealed class ModalDialogDefinition_ChallengeCountDown(int challengeIndex) : ModalDialogDefinition("UIPanel_ChallengeCountdown")
{
    /// <summary>The attempt, from 1 to 3.</summary>
    public int challengeIndex { get; } = challengeIndex;
}
