/*
 * Offers to open a cloud for premium currency, or just explains it when that isn't possible.
 * InitFromDefinition keeps the offer and shows either the buy button or the okay button. A
 * purchase checks the balance, charges, runs the callback that opens the cloud and then closes the
 * panel.
 */
namespace Zuvivi.Hud;

/// <summary>Sells the way into a cloud that otherwise needs its key.</summary>
public sealed class UIPanel_OpenMysteriousCloud : PopupUIBase, IModalDialog
{
    private bool canUseDiamondUnlock;
    private int cost;
    private Action? openMysteriousCloudCB;

    [Authored]
    private Button? btn_Close { get; set; }

    [Authored]
    private Button? btn_Buy { get; set; }

    [Authored]
    private Label? lbl_BuyCost { get; set; }

    [Authored]
    private Label? lbl_Title { get; set; }

    [Authored]
    private Label? lbl_Desc { get; set; }

    [Authored]
    private Button? btn_Ok { get; set; }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        if (definition is not UIPanelData_OpenMysteriousCloud data)
            return;
        (canUseDiamondUnlock, cost, openMysteriousCloudCB) = (data.canUseDiamondUnlock, data.cost, data.openMysteriousCloudCB);
        lbl_Title?.Text = data.title;
        lbl_Desc?.Text = data.content;
        lbl_BuyCost?.Text = cost.ToThousandthString();
        // The two buttons exclude each other, so the player sees either a price to pay or a plain
        // okay.
        btn_Buy?.Object.SetActive(canUseDiamondUnlock);
        btn_Ok?.Object.SetActive(!canUseDiamondUnlock);
        btn_Ok?.Object.GetBelow<Label>(includeInactive: true)?.Text = LocalizedText.Button_Okay;
    }

    /// <summary>Pays, then opens the cloud. What can't be opened costs nothing.</summary>
    public void OnBtnBuyClicked()
    {
        // Without permission or a callback nothing is charged, and the click merely closes the
        // panel.
        if (canUseDiamondUnlock && openMysteriousCloudCB is { } open)
        {
            // A player who can't afford it keeps the panel and its callback, and can try again.
            if (!Currencies.CanAffordOrTip(CurrencyID.Premium, cost))
                return;
            // This scope covers both the charge and the opening, and ends before the panel closes.
            using var save = QVSaveLoad.Together();
            Currencies.Charge(CurrencyID.Premium, cost, "openMysteriousCloud");
            // The callback is dropped before it runs, so another click, even one during the
            // opening, finds none and doesn't charge twice.
            openMysteriousCloudCB = null;
            open();
        }
        UIManager.Instance?.CloseUIPanel(this);
    }

    public override void InitPanel()
    {
        base.InitPanel();
        SetTweenTime(UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        btn_Close.OnClick(ClickCloseBtnEvent);
        btn_Ok.OnClick(ClickCloseBtnEvent);
        btn_Buy.OnClick(OnBtnBuyClicked);
    }
}
