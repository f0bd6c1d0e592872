namespace Zuvivi.BattlePass;

public sealed partial class BattlePassActivity
{
    [Pending] public void AddToGiveBattlePassCard(int month) { }
}
