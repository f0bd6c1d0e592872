namespace Zuvivi.Shop;

/// <summary>Tells how many gems a pack gave.</summary>
public sealed class BoughtGemsPopupDefinition(PremiumCurrencyPackDefinition pack) : ModalDialogDefinition("UIPanel_BuyGems")
{
    public PremiumCurrencyPackDefinition Defintion { get; } = pack;
}
