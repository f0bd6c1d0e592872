namespace Zuvivi.BattlePass;

/// <summary>The vault that opens once a week.</summary>
public sealed partial class BattlePassWeeklyVaultManager : SingletonClass<BattlePassWeeklyVaultManager>
{
    [Pending] public void OnStart() { }
    [Pending] public void CheckIfNewDay() { }
}
