namespace Zuvivi.BattlePass;

/// <summary>The battle pass of the month.</summary>
public sealed partial class BattlePassActivity : SingletonClass<BattlePassActivity>
{
    [Pending] public void InitGameAction() { }
    [Pending] public void Initialize() { }
    [Pending] public void HealLandCell() { }
    [Pending] public void MatchOnDeadLand(DrawnObject item) { }
    [Pending] public void GenericSatisfyOnce_GoalChecker(GameActionTypeID kind) { }
    [Pending] public void ToGiveBattlepassCard() { }
    [Pending] public void ReLoadGameFromSave() { }
    [Pending] public MatchObjectDefinition? GetRewardPayGoodZuvivi() => null;
    [Pending] public void BuyLastCardPayCB() { }
    [Pending] public void BuyLastCardNormalCB() { }
    [Pending] public void OnPayGoldPass() { }
}
