namespace Zuvivi.BattlePass;

/// <summary>Opens the introduction of a challenge.</summary>
[Pending]
public sealed partial class ModalDialogDefinition_ChallengeIntro : ModalDialogDefinition
{
    public ModalDialogDefinition_ChallengeIntro(Action onClosed) : base("UIPanel_ChallengeIntro") => CloseCallback = onClosed;
}
