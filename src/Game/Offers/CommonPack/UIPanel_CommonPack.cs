/*
 * Shows the offer in packData in one of three layouts, chosen by its pageIndex: a pushed pack, a
 * table pack or a timed chest. Open brings up the panel and then calls SetInfo, which sets every
 * part anew because the same panel serves one offer after another. Buying goes to Billing, and
 * paging to the action that came with the data. ClickCloseBtnEvent may ask the player first, while
 * Close leaves without a question.
 */
namespace Zuvivi.Offers;

/// <summary>Offers one pack: its picture, its rewards on cards, its badge, its countdown and its price. The three layouts share one window.</summary>
public sealed class UIPanel_CommonPack : PopupUIBase
{
    [Names(ContentKind.Panel)]
    public const string Panel = "UIPanel_CommonPack";
    private const float SlideTime = 1.2f;
    private const int HeaderBadge = 3;

    /// <summary>
    /// Starts as an empty offer rather than null, so Pack can be read before SetInfo and is then
    /// null.
    /// </summary>
    private UIPanel_CommonPackData packData = new();

    // Asked at every close, the question would hold who only presses Escape: that declines it.
    private bool wasAskedToLeave;

    [Authored]
    private KitWindow window { get; set; } = null!;

    [Authored]
    private PackShowcase showcase { get; set; } = null!;

    [Authored]
    private Label label_header { get; set; } = null!;

    [Authored]
    private KitCountdown countdown { get; set; } = null!;

    [Authored]
    private PackPriceButton btn_buy { get; set; } = null!;

    [Authored]
    private PackWorthBadge tf_sale { get; set; } = null!;

    [Authored]
    private PackSlide cards { get; set; } = null!;

    [Authored]
    private KitButton btn_nextPage { get; set; } = null!;

    [Authored]
    private Label label_BuyBtnTip { get; set; } = null!;

    [Authored]
    private Label label_NextBtnTip { get; set; } = null!;

    [Authored]
    private SceneObject toggle_forbid { get; set; } = null!;

    [Authored]
    private SceneObject toggle_forbid_isOn { get; set; } = null!;

    [Authored]
    private Label label_forbidTxt { get; set; } = null!;

    public PremiumCurrencyPackDefinition? Pack => packData.packDef;

    /// <summary>
    /// Needs a pack, so it may be read only once SetInfo has accepted an offer.
    /// </summary>
    private string PackTitle => LocalizedText.Get(Pack!.PackTitle);

    public static UIPanel_CommonPack? Open(ShowUIType showType, UIPanel_CommonPackData data)
    {
        // The result is null without a UIManager, or if the opened panel is of another type.
        // SetInfo may already have asked to close the panel that is returned.
        var panel = UIManager.Instance?.OpenUIPanel(Panel, UILayer.Normal, showType) as UIPanel_CommonPack;
        panel?.SetInfo(data);
        return panel;
    }

    /// <summary>Closes the panel if it offers that pack. All offers share it, so it may show another one by now.</summary>
    public static void CloseOffer(string saveId)
    {
        if (UIManager.TryGetUI<UIPanel_CommonPack>(Panel, out var panel) && panel.Pack?.SaveID == saveId)
            panel.Close();
    }

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        btn_buy.Button.SetClick(ClickBuyBtn);
        btn_nextPage.SetClick(ClickNextBtn);
        toggle_forbid.OnClick(OnClickForbidBtn);
    }

    /// <summary>Called right after the panel was opened. It closes when there is nothing to show.</summary>
    public void SetInfo(PopupUIBaseData? data)
    {
        // Turns away null, data of another type, an offer without a pack, and a pageIndex outside
        // 0 to 2. The stored offer is replaced only after this check.
        if (
            data
            is not UIPanel_CommonPackData
            {
                packDef: { } pack,
                pageIndex: >= UIPanel_CommonPackData.PushedPackPage and <= UIPanel_CommonPackData.TimedChestPage
            } offer
        )
        {
            Close();
            return;
        }
        (packData, wasAskedToLeave) = (offer, false);
        bool isPushed = offer.pageIndex == UIPanel_CommonPackData.PushedPackPage;
        bool isChest = offer.pageIndex == UIPanel_CommonPackData.TimedChestPage;
        var sale = BlackFridayManager.Instance;
        // Only a table pack takes on the sale's theme; pushed packs and chests look the same
        // during a sale.
        window.SetTheme(!isPushed && !isChest && sale.IsBFOpen ? KitTheme.Pass : KitTheme.Offer);
        label_header.Text = isChest ? LocalizedText.Get("Script/TimeChest_Tittle") : PackTitle;
        sale.CreateBFLogo(label_header.Object, isChest, HeaderBadge, new Vector3(490, -50, 0));
        showcase.Show(isChest ? PackShowcase.Hourglass : pack.PackType, pack);
        tf_sale.Show(pack);
        btn_buy.Show(pack);
        // A pushed pack with useAnim slides in from the right within 1.2 seconds. Any other offer
        // passes 0 and is there at once.
        cards.Show(PackUtil.WithGems(pack.GiftRewards, pack.NumberOfGems), isPushed && offer.useAnim ? 1 : 0, SlideTime);
        // A table pack shows no countdown even if it has an end time. For the others the epoch
        // means that the offer doesn't end.
        ShowCountdown((isPushed || isChest) && !TimeUtils.IsEpochTime(offer.remainedTime));
        ShowPaging(isPushed && offer.multiPackButOnlyShowOne);
        toggle_forbid.SetActive(offer.showForbidBtn);
        // The tick starts off for each offer; the stored time isn't read until the toggle is
        // clicked.
        toggle_forbid_isOn.SetActive(false);
        label_forbidTxt.Text = LocalizedText.Get("Script/today_not_show");
    }

    public void ClickBuyBtn()
    {
        // A click counts only when the cards have come to rest and no other panel is the active
        // one.
        if (cards.IsSliding || UIManager.GetCurrentActiveUI() != this)
            return;
        // A pack that popped up has no icon to open it again after a cancelled purchase; its delivery closes the panel.
        if (packData.pageIndex != UIPanel_CommonPackData.TablePackPage)
            Close();
        // Close doesn't clear packData, so Pack still names the offer after the panel was told to
        // close.
        Billing.TryMakePurchase(Pack);
    }

    public override void ClickCloseBtnEvent()
    {
        // With the question switched on, the first call asks and the second closes. SetInfo resets
        // the flag, so the next offer asks again.
        if (!packData.showCloseComfirmPanel || wasAskedToLeave)
        {
            Close();
            return;
        }
        wasAskedToLeave = true;
        UIManager.Show(
            new UIPanelData_CommonPopupDoubleBtn(
                PackTitle,
                LocalizedText.Thanksgiving_End_of_Event_Offer2_Confirm_Exit,
                UIBtnType.Red,
                LocalizedText.Button_Okay,
                UIBtnType.Green,
                LocalizedText.Get("UI/Btn/No"),
                Close
            ),
            UILayer.PopupFront,
            ShowUIType.RefreshSame,
            hideFirstUI: false
        );
    }

    public void OnClickForbidBtn()
    {
        // The stored time serves as the toggle's state. If it lies on an earlier day, the click
        // stores the present time and mutes; a second click on the same day finds today's time and
        // puts the epoch back, which unmutes.
        bool mutes = Since.IsNewDay(ShopRecorder.Instance.GetLastForbidTime(packData.packKey));
        ShopRecorder.Instance.SetLastForbidTime(packData.packKey, mutes ? TimeUtils.UtcNow : TimeUtils.EpochTime);
        // Saved with each click, so the choice doesn't wait for a later save.
        QVSaveLoad.SavePlayerData();
        toggle_forbid_isOn.SetActive(mutes);
    }

    private void ClickNextBtn()
    {
        // Same conditions as for buying. The panel doesn't pick the next pack: the action must do
        // that, and without an action the click does nothing.
        if (!cards.IsSliding && UIManager.GetCurrentActiveUI() == this)
            packData.nextPageBtnAction?.Invoke();
    }

    private void ShowCountdown(bool ends)
    {
        countdown.Object.SetActive(ends);
        // Running out calls Close directly, so an offer that has ended never asks whether to
        // leave.
        if (ends)
            countdown.Run(new TimeStamp(packData.remainedTime), Close);
    }

    private void ShowPaging(bool hasMore)
    {
        btn_nextPage.Object.SetActive(hasMore);
        btn_nextPage.SetText(LanguageConsts.Direct.Next);
        // Both tips are emptied when there is no further pack, since the panel may still hold the
        // texts of an offer that had one.
        label_NextBtnTip.Text = hasMore ? LocalizedText.Get("Script/packchoose2") : "";
        label_BuyBtnTip.Text = hasMore ? LocalizedText.Get("Script/packchoose1") : "";
    }

    private void Close() => UIManager.Instance?.CloseUIPanel(this);
}
