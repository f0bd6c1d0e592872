namespace Zuvivi.BattlePass;

/// <summary>Opens the introduction of a challenge.</summary>
public sealed class ModalDialogDefinition_ChallengeIntro(LevelData level, Action? closeCallBack)
    : ModalDialogDefinition("UIPanel_ChallengeIntro")
{
    public LevelData level { get; } = level;

    public Action? closeCallBack { get; } = closeCallBack;
}
