/*
 * Carries the texts, price, item and callbacks for the UIPanel_StarterPackPurchase panel. The
 * price is a finished string, so there is no amount or currency here to calculate with.
 */
namespace Zuvivi.Ui;

/// <summary>Asks before the starter pack is bought.</summary>
public sealed partial class ModalConfirmStarterPackDefinition : ModalGeneric1ButtonDefinition
{
    public ModalConfirmStarterPackDefinition(
        string headerText,
        string bodyText,
        string localizedCost,
        bool obscureScreen,
        bool externalTapClose,
        MatchObjectDefinition? focalObject,
        bool showSpinningRays,
        Action? eventConfirmed,
        Action? eventCancelled
    )
        : base("UIPanel_StarterPackPurchase")
    {
        LocalizedCost = localizedCost;
        // Each builder changes this object and returns it, so the chain's result can be dropped.
        // eventCancelled is stored as CloseCallback.
        this.SetTexts(headerText, bodyText)
            .SetObscureScreen(obscureScreen)
            .SetExternalTapClose(externalTapClose)
            .SetFocalObject(focalObject, showSpinningRays)
            .SetCallbacks(eventConfirmed, eventCancelled);
    }

    /// <summary>The price as the store writes it.</summary>
    public string LocalizedCost { get; private set; }
}
