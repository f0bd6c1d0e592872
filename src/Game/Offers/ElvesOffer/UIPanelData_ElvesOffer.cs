namespace Zuvivi.Offers;

/// <summary>Opens the offer of one pack of elves.</summary>
/// <param name="closeCB">Runs in place of closing the panel.</param>
public sealed class UIPanelData_ElvesOffer(PremiumCurrencyPackDefinition? packDef, bool hasCountDown, Action? closeCB = null)
    : ModalDialogDefinition("UIPanel_ElvesOffer")
{
    public PremiumCurrencyPackDefinition? PackDef { get; } = packDef;

    public bool HasCountDown { get; } = hasCountDown;

    public Action? CloseCB { get; } = closeCB;
}
