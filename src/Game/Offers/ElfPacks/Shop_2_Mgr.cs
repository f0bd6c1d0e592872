namespace Zuvivi.Offers;

/// <summary>The packs that the tables describe.</summary>
public sealed partial class Shop_2_Mgr : SingletonClass<Shop_2_Mgr>
{
    [Pending] public void OnStart() { }
    [Pending] public void OnUpdatePer1s() { }
    [Pending] public void ResetAtLevelReady() { }

    [Pending] public static void TryOpenElfPackPanel(string templateName, string kind) { }
    [Pending] public static void TryOpenElfInfiniteStaminaPackPanel() { }
    [Pending] public void Shop_2_OnPaySuccess(PremiumCurrencyPackDefinition pack) { }
}
