namespace Zuvivi.Ui;

public partial class ModalDialogDefinition
{
    public Action? Confirmed { get; private set; }

    public Action? Closed { get; private set; }

    public void SetCallbacks(Action? confirmed, Action? closed) => (Confirmed, Closed) = (confirmed, closed);

    public static partial class Presets
    {
        /// <summary>Asks whether something shall be bought.</summary>
        [Pending]
        public static ModalDialogDefinition PurchaseConfirmation(string header, string body, CurrencyID currency, int cost, Action? confirmed, Action? cancelled = null)
        {
            var dialog = new ModalDialogDefinition();
            dialog.SetCallbacks(confirmed, cancelled);
            return dialog;
        }
    }
}
