/*
 * Builds ready-made definitions; opening them is left to the caller. The two purchase presets look
 * at Game.CanMakePurchase at the moment of the call and return a plain notice instead of the
 * question when buying is barred. Their return type is therefore the base class, and a caller must
 * not assume that it got the purchase definition. A definition that is kept does not notice when
 * the flag changes later, so ask for a new one for each opening.
 */
namespace Zuvivi.Ui;

public partial class ModalDialogDefinition
{
    /// <summary>Definitions that many features need.</summary>
    public static class Presets
    {
        /// <summary>
        /// Passes its arguments on unchanged and makes no purchase check, so its return type can be
        /// the exact class.
        /// </summary>
        public static ModalAutoToAdDefinition AutoToAdDialog(
            string headerText,
            string bodyText,
            float delaySeconds,
            Action? eventPlayerConfirmed,
            Action? eventCancelled,
            AdManager.ADTag aDTag,
            bool useIntervel,
            string adID,
            TimeSpan interval,
            ADRewardType aDRewardType
        ) =>
            new(headerText, bodyText, delaySeconds, eventPlayerConfirmed, eventCancelled, aDTag, useIntervel, adID, interval, aDRewardType);

        /// <summary>Asks before currency is spent. Where gems can't be spent it says so instead.</summary>
        /// <param name="obscureScreen">Kept for its callers: this dialog never darkens the screen.</param>
        /// <param name="amount">How much of the item comes, as its card shows it.</param>
        public static ModalDialogDefinition PurchaseConfirmation(
            string headerText,
            string bodyText,
            CurrencyID currencyType,
            int cost,
            bool obscureScreen,
            MatchObjectDefinition? focalObject,
            bool showSpinningRaysForFocalObject,
            Action? eventPlayerConfirmed,
            Action? eventCancelled,
            bool showAdButton = false,
            ADRewardType aDRewardType = ADRewardType.None,
            string? guidString = null,
            string amount = ""
        ) =>
            currencyType == CurrencyID.Premium && !Game.CanMakePurchase
                ? NoPurchaseMode()
                : new ModalConfirmPurchaseDefinition(
                    headerText,
                    bodyText,
                    currencyType,
                    cost,
                    obscureScreen,
                    true,
                    focalObject,
                    showSpinningRaysForFocalObject,
                    eventPlayerConfirmed,
                    eventCancelled,
                    showAdButton,
                    aDRewardType,
                    guidString,
                    amount
                );

        /// <summary>
        /// The flag alone decides here, whatever the price, whereas PurchaseConfirmation bars only
        /// CurrencyID.Premium and lets other currencies through. The literal true is
        /// externalTapClose, so a tap beside the dialog may close it. Here obscureScreen does take
        /// effect, because the definition's constructor applies it.
        /// </summary>
        public static ModalDialogDefinition StarterPackPurchaseConfirmation(
            string headerText,
            string bodyText,
            string localizedCost,
            bool obscureScreen,
            MatchObjectDefinition? focalObject,
            bool showSpinningRaysForFocalObject,
            Action? eventPlayerConfirmed,
            Action? eventPlayerCancelled
        ) =>
            !Game.CanMakePurchase
                ? NoPurchaseMode()
                : new ModalConfirmStarterPackDefinition(
                    headerText,
                    bodyText,
                    localizedCost,
                    obscureScreen,
                    true,
                    focalObject,
                    showSpinningRaysForFocalObject,
                    eventPlayerConfirmed,
                    eventPlayerCancelled
                );

        /// <summary>
        /// Takes no callbacks, so neither the confirm nor the cancel action given to a preset is
        /// carried into this notice. A caller must not wait for one of them to run.
        /// </summary>
        private static ModalGeneric1ButtonDefinition NoPurchaseMode() =>
            ModalGeneric1ButtonDefinition.Presets.Simple1Button(
                LocalizedText.Dialog_PurchaseFail_NoPurchaseMode_Title,
                LocalizedText.Dialog_PurchaseFail_NoPurchaseMode_Body
            );
    }
}
