/*
 * Shows the packs of one Halloween pass in a popup and sends a click either to a free grant or to
 * a store purchase. InitFromDefinition keeps the packs and the event name, and OnShowBegin fills
 * the cards from them, so the definition has to arrive before the panel is shown. The first pack
 * tells which pass is on show, and that pass's state picks the one click handler that the filled
 * cards share.
 */
namespace Zuvivi.Events;

/// <summary>The packs of one Halloween pass: the first is free, the others are bought.</summary>
public sealed class UIPanel_HalloweenPassPack : PopupUIBase, IModalDialog
{
    [Names(ContentKind.Panel)]
    public const string Panel = "UIPanel_HalloweenPassPack";
    private const int FreePass = 1;

    private List<PremiumCurrencyPackDefinition> packDefs = [];
    private string eventName = "";

    [Authored]
    private Label titleLabel { get; set; } = null!;

    [Authored]
    private Grid grid { get; set; } = null!;

    [Authored]
    private List<UI_SinglePack> UI_PackItems { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        if (definition is UI_CommonPackDefinition offer)
            (packDefs, eventName) = (offer.packDefs, offer.eventName);
    }

    public override void OnShowBegin()
    {
        if (packDefs.Count == 0)
        {
            ClickCloseBtnEvent();
            return;
        }
        // Passes count from 1, so 0 means that all of them are bought and the title keeps its
        // text. With passes 1 and 2 bought, next is 3, whichever pass the cards show.
        int next = Enumerable
            .Range(1, HalloweenPassPackManager.PassCount)
            .FirstOrDefault(pass => !HalloweenPassPackManager.IsBought(eventName, pass));
        if (next > 0)
            titleLabel.Text = LocalizedText.Get(FormattableString.Invariant($"Script/Event_Halloween_Pack_{next}"));
        int shown = HalloweenPassPackManager.PassOf(packDefs[0]);
        Action<UI_SinglePack>? take =
            HalloweenPassPackManager.IsBought(eventName, shown) ? null
            : shown == FreePass ? OnClickFreePackBuyBtn
            : OnClickBuyBtn;
        foreach (var (i, card) in UI_PackItems.Index())
        {
            card.Object.SetActive(i < packDefs.Count);
            if (i >= packDefs.Count)
                continue;
            card.SetPackInfo(packDefs[i], take, isFree: shown == FreePass);
            card.OnShowBegin();
        }
        grid.Reposition();
    }

    public void OnClickFreePackBuyBtn(UI_SinglePack card)
    {
        // The state is read again at the click, so a free pass already recorded as bought is not
        // granted a second time.
        if (card.packDef is not { } pack || HalloweenPassPackManager.IsBought(eventName, FreePass))
            return;
        // The scope lasts to the end of the method, so the grant, its record and the closing of
        // the panels all run inside it.
        using var save = QVSaveLoad.Together();
        PackUtil.DropEventPack2(pack);
        HalloweenPassPackManager.Instance.OnPayPackSuccess(pack);
        UIManager.Instance?.CloseAllUI(true);
    }

    public void OnClickBuyBtn(UI_SinglePack card)
    {
        if (!Game.CanMakePurchase)
        {
            Game.ShowDisabledMakePurchasePrompt();
        }
        else if (card.packDef is null || !Billing.Ready)
        {
            ClickCloseBtnEvent();
        }
        else
        {
            // Closed first, since the purchase asks its own question in a panel.
            UIManager.Instance?.CloseAllUI(true);
            Billing.TryMakePurchase(card.packDef);
        }
    }
}
