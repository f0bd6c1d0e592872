namespace Zuvivi.BattlePass;

/// <summary>A widget of the retired competitions.</summary>
public sealed class Component_ModalChallengeWelcome : RetiredCompetitionWidget;
