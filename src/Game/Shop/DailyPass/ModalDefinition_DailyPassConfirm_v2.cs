namespace Zuvivi.Shop;

/// <summary>Asks before a pass is bought, and shows what comes with it.</summary>
/// <param name="subText">The line over the pack's contents.</param>
/// <param name="btnLabel">None shows the store's price.</param>
public sealed partial class ModalDefinition_DailyPassConfirm_v2(
    PremiumCurrencyPackDefinition premiumPackDef,
    string titleText,
    string bodyText,
    string subText,
    UIBtnType btnType,
    string? btnLabel,
    Action? okCB,
    Action? cancelCB
) : ModalDialogDefinition("UIPanel_ConfirmDailyPass_V2")
{
    public PremiumCurrencyPackDefinition premiumPackDef { get; } = premiumPackDef;

    public string titleText { get; } = titleText;

    public string bodyText { get; } = bodyText;

    public string subText { get; } = subText;

    public UIBtnType btnType { get; } = btnType;

    public string? btnLabel { get; } = btnLabel;

    public Action? okCB { get; } = okCB;

    public Action? cancelCB { get; } = cancelCB;
}
