namespace Zuvivi.Offers;

/// <summary>Offers one pack: its rewards on cards, its badge, its countdown and its price.</summary>
public sealed partial class UIPanel_CommonPack : PopupUIBase
{
    [Names(ContentKind.Panel)] public const string Panel = "UIPanel_CommonPack";

    private UIPanel_CommonPackData packData = new();

    [Authored] private SceneObject container_3st { get; set; } = null!;
    [Authored] private Label label_header_3st { get; set; } = null!;
    [Authored] private KitCountdown countdown_3st { get; set; } = null!;
    [Authored] private PackPriceButton btn_buy_3st { get; set; } = null!;
    [Authored] private Label label_salePrecent_3st { get; set; } = null!;
    [Authored] private PackContents cards_3st { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        btn_buy_3st.Button.SetClick(ClickBuyBtn);
    }

    /// <summary>Called right after the panel was opened. It closes when there is nothing to show.</summary>
    public void SetInfo(PopupUIBaseData? data)
    {
        if (data is not UIPanel_CommonPackData { packDef: { } pack, pageIndex: >= UIPanel_CommonPackData.PushedPackPage and <= UIPanel_CommonPackData.TimedChestPage } offer)
        {
            Close();
            return;
        }
        packData = offer;
        container_3st.SetActive(offer.pageIndex == UIPanel_CommonPackData.TimedChestPage);
        if (offer.pageIndex == UIPanel_CommonPackData.TimedChestPage)
            ShowTimedChest(pack);
        else
            ShowPushedOrTablePack();
    }

    public void ClickBuyBtn()
    {
        if (!UIManager.IsFirstUI(Panel, out _))
            return;
        Close();
        Billing.TryMakePurchase(packData.packDef);
    }

    /// <summary>The first two layouts, with the switch for "not today" and the question at closing.</summary>
    [Pending] private void ShowPushedOrTablePack() => Close();

    private void ShowTimedChest(PremiumCurrencyPackDefinition pack)
    {
        label_header_3st.Text = LocalizedText.Get("Script/TimeChest_Tittle");
        label_salePrecent_3st.Text = $"{pack.PackWorth}%";
        label_salePrecent_3st.Object.Parent!.SetActive(pack.PackWorth > 0);
        btn_buy_3st.Show(pack);
        cards_3st.Show(PackUtil.WithGems(pack.GiftRewards, pack.NumberOfGems));
        bool ends = !TimeUtils.IsEpochTime(packData.remainedTime);
        countdown_3st.Object.SetActive(ends);
        if (ends)
            countdown_3st.Run(new TimeStamp(packData.remainedTime), Close);
    }

    private void Close() => UIManager.Instance?.CloseUIPanel(this);
}
