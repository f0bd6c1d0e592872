namespace Zuvivi.BattlePass;

/// <summary>Opens the countdown before a challenge.</summary>
[Pending]
public sealed partial class ModalDialogDefinition_ChallengeCountDown(int stars) : ModalDialogDefinition("UIPanel_ChallengeCountDown")
{
    public int stars { get; } = stars;
}
