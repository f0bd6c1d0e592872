/*
 * Carries three optional callbacks to the exit window, for opening the shop, getting more time and
 * leaving; it only stores them and runs none itself.
 */
namespace Zuvivi.BattlePass;

/// <summary>Opens the question before leaving a challenge.</summary>
public sealed class ChallengeExitDefinition(Action? onShopClicked, Action? onTimeClicked, Action? onExitClicked)
    : ModalDialogDefinition("UIPanel_ExitChallengeLevel")
{
    public Action? OnShopClicked { get; } = onShopClicked;

    public Action? OnTimeClicked { get; } = onTimeClicked;

    public Action? OnExitClicked { get; } = onExitClicked;
}
