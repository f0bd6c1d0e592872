namespace Zuvivi.Ui;

/// <summary>Asks before something is paid with a currency of the game.</summary>
public sealed class ModalConfirmPurchaseDefinition : ModalGeneric1ButtonDefinition
{
    /// <param name="obscureScreen">Kept for its callers: this dialog never darkens the screen.</param>
    /// <param name="guidString">The board item that is paid for.</param>
    public ModalConfirmPurchaseDefinition(
        string headerText,
        string bodyText,
        CurrencyID currencyType,
        int cost,
        bool obscureScreen,
        bool externalTapClose,
        MatchObjectDefinition? focalObject,
        bool showSpinningRaysForFocalObject,
        Action? eventPlayerConfirmed,
        Action? eventCancelled,
        bool showAdButton = false,
        ADRewardType aDRewardType = ADRewardType.None,
        string? guidString = null,
        string amount = ""
    )
        : base("UIPanel_ConfirmPurchase")
    {
        SetCost(cost, currencyType);
        (this.guidString, Amount) = (guidString, amount);
        this.SetTexts(headerText, bodyText)
            .SetExternalTapClose(externalTapClose)
            .SetAD(showAdButton, aDRewardType)
            .SetFocalObject(focalObject, showSpinningRaysForFocalObject)
            .SetCallbacks(eventPlayerConfirmed, eventCancelled);
    }

    public CurrencyID CurrencyType { get; private set; }

    public int Cost { get; private set; }

    public string? guidString { get; }

    /// <summary>How much of the item comes, as its card shows it.</summary>
    public string Amount { get; }

    public void SetCost(int value, CurrencyID currencyType) => (Cost, CurrencyType) = (value, currencyType);
}
