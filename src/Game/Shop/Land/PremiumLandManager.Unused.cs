namespace Zuvivi.Shop;

// The game itself doesn't call these.
public static partial class PremiumLandManager
{
    /// <summary>For a store that reports earlier purchases; ours keeps none.</summary>
    public static void AttemptToRestorePurchase(PremiumCurrencyPackDefinition pack, string transactionId)
    {
        if (GetPremiumLandTypeById(pack.SaveID) is not PremiumLandType.None and var land)
        {
            BillingPurchasePremiumLand((int)land, false);
            QVAnalyticsHelper.TrackSimpleEvent(pack.SaveID, "restore", transactionId);
        }
        UIManager.Show(
            ModalGeneric1ButtonDefinition.Presets.Simple1Button(
                LocalizedText.Dialog_Purchase_Incomplete_Title,
                LocalizedText.Dialog_Purcahse_ErrorUnknown_Body
            )
        );
    }
}
