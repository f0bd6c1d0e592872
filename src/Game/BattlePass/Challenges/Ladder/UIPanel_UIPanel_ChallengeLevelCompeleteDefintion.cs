namespace Zuvivi.BattlePass;

/// <summary>Opens the result of a ladder level.</summary>
public sealed class UIPanel_UIPanel_ChallengeLevelCompeleteDefintion(bool isCompleted)
    : ModalDialogDefinition("UIPanel_ChallengeLevelCompelete")
{
    public bool isCompleted { get; } = isCompleted;
}
