namespace Zuvivi.Ui;

public partial class ModalDialogDefinition
{
    public static partial class Presets
    {
        /// <summary>Asks whether the player wants to pay for something that it shows.</summary>
        [Pending]
        public static ModalDialogDefinition PurchaseConfirmation(string headerText, string bodyText, CurrencyID currencyType, int cost, bool obscureScreen,
            MatchObjectDefinition? focalObject, bool showSpinningRaysForFocalObject, Action? eventPlayerConfirmed, Action? eventCancelled,
            bool showAdButton, ADRewardType aDRewardType, string guidString) =>
            PurchaseConfirmation(headerText, bodyText, currencyType, cost, eventPlayerConfirmed, eventCancelled);
    }
}
