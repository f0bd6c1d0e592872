namespace Zuvivi.Stores;

/// <summary>The store whose packs the player fills.</summary>
public sealed partial class FreeChoiceStoreMgr : SingletonClass<FreeChoiceStoreMgr>
{
    [Pending] public bool CheckActivityIsOpen() => false;
    [Pending] public void OnPaySuccess(PremiumCurrencyPackDefinition pack) { }
}
