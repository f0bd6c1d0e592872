namespace Zuvivi.Shop;

/// <summary>Asks before the daily pass is bought.</summary>
public sealed class ModalDefinition_DailyPassConfirm(PremiumCurrencyPackDefinition premiumPackDef)
    : ModalDialogDefinition("UIPanel_ConfirmDailyPass")
{
    public PremiumCurrencyPackDefinition premiumPackDef { get; } = premiumPackDef;
}
