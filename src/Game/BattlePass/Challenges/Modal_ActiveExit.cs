namespace Zuvivi.BattlePass;

/// <summary>Asks before a level of the challenge ladder is left.</summary>
public sealed class Modal_ActiveExit : ExitDialog<ActiveExitDefinition>
{
    [Authored]
    public void OnExitAnywayClicked() => Choose(_definition?.OnExitClicked);
}
