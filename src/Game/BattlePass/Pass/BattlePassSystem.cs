namespace Zuvivi.BattlePass;

/// <summary>The battle pass on the screen.</summary>
[Pending]
public static partial class BattlePassSystem
{
    public static bool IsUnlocked => false;

    public static void ShowOrHideSystem() { }

    public static void ClickBattlePassBtn(ShowUIType showType) { }
    [Pending] public static void OnPaySuccess(PremiumCurrencyPackDefinition pack) { }
}
