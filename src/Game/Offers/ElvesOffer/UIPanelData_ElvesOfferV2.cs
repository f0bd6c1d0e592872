namespace Zuvivi.Offers;

/// <summary>Opens the elf offer with three cards: a pack of gems, a pack of elves, and the player's own selection.</summary>
public sealed class UIPanelData_ElvesOfferV2(PremiumCurrencyPackDefinition packDef1, PremiumCurrencyPackDefinition packDef2)
    : ModalDialogDefinition("UIPanel_ElvesOfferV2")
{
    public PremiumCurrencyPackDefinition PackDef1 { get; } = packDef1;

    public PremiumCurrencyPackDefinition PackDef2 { get; } = packDef2;
}
