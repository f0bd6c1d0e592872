namespace Zuvivi.BattlePass;

/// <summary>Offers the shop and more time to a player who wants to leave a challenge.</summary>
public sealed class Modal_ChallengeExit : ExitDialog<ChallengeExitDefinition>
{
    [Authored]
    public void OnShopClicked() => Choose(_definition?.OnShopClicked);

    [Authored]
    public void OnBuyTimeClicked() => Choose(_definition?.OnTimeClicked);

    [Authored]
    public void OnExitAnywayClicked() => Choose(_definition?.OnExitClicked);
}
