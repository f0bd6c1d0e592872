namespace Zuvivi.BattlePass;

/// <summary>Opens the question before leaving a level of the challenge ladder.</summary>
public sealed class ActiveExitDefinition(Action? onExitClicked) : ModalDialogDefinition("UIPanel_ExitActiveLevel")
{
    public Action? OnExitClicked { get; } = onExitClicked;
}
