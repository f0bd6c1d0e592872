namespace Zuvivi.Shop;

/// <summary>Asks before a pass is bought, and shows the items that come with it.</summary>
public sealed class Component_ModalDailyPassConfirm_V2 : PackDialog, IModalDialog
{
    private ModalDefinition_DailyPassConfirm_v2? offer;

    [Authored]
    private Label subText { get; set; } = null!;

    [Authored]
    private PackContents bundleGrid { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        offer = definition as ModalDefinition_DailyPassConfirm_v2;
        if (offer is null)
            return;
        // The store answers at once, so there is no price to wait for.
        Fill(offer.titleText, offer.bodyText, offer.btnLabel ?? UIUtil.GetBillingIdPrice(offer.premiumPackDef) ?? "");
        okBtn.SetColor(
            offer.btnType switch
            {
                < UIBtnType.Blue => KitButtonColor.Green,
                < UIBtnType.Red => KitButtonColor.Blue,
                < UIBtnType.Grey => KitButtonColor.Red,
                < UIBtnType.Gold => KitButtonColor.Grey,
                _ => KitButtonColor.Gold,
            }
        );
        subText.Text = bundleGrid.Show(offer.premiumPackDef.Contents, smallestAmountShown: 2) > 0 ? offer.subText : "";
    }

    public override void Event_OkayClicked() => offer?.okCB?.Invoke();

    public override void ClickCloseBtnEvent()
    {
        offer?.cancelCB?.Invoke();
        Close();
    }
}
