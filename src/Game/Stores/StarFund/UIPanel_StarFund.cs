namespace Zuvivi.Stores;

/// <summary>The rows of the current fund level along a bar of stars, and the button that buys its ticket.</summary>
public sealed class UIPanel_StarFund : StarFundPanelBase
{
    [Names(ContentKind.Panel)]
    public const string Panel = "UIPanel_StarFund";

    [Authored]
    private PackPriceButton btn_Buy { get; set; } = null!;

    [Authored]
    private SceneObject mid { get; set; } = null!;

    [Authored]
    private SceneObject midOver { get; set; } = null!;

    [Authored]
    private Label starNum { get; set; } = null!;

    [Authored]
    private Label leftUpText { get; set; } = null!;

    [Authored]
    private Label leftDownText { get; set; } = null!;

    [Authored]
    private Label midOverText { get; set; } = null!;

    [Authored]
    private KitBar slider { get; set; } = null!;

    /// <summary>The bar runs from the first card to the last, and stands on a card when the stars equal its threshold.</summary>
    public static float SliderValue
    {
        get
        {
            var rows = Fund.CurrentConfigList;
            int exceeded = rows.Count(static row => row.starNum < Fund.StarNum);
            return rows.Count < 2 ? 0 : Math.Clamp((Fund.GetCurrentLevelPercent() - 1 + exceeded) / (rows.Count - 1), 0, 1);
        }
    }

    public override void InitPanel()
    {
        base.InitPanel();
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        btn_Buy.Button.SetClick(ClickBuyButton_Normal);
    }

    public override void OnRefresh()
    {
        Fund.TrySetLevel();
        Fund.SetStarFundPopup(true);
        Fund.RefreshStarFundPopup();
        ShowHeader();
        int rows = Fund.CurrentConfigList.Count;
        mid.SetActive(rows > 0);
        midOver.SetActive(rows == 0);
        midOverText.Text = LocalizedText.Get("Script/StarFunddesc2");
        if (rows == 0)
            return;
        RewardCollectionManager.Instance.SetOffset(OFFSETCONST.LeftTop);
        midText.Text = string.Format(null, LocalizedText.Get("Script/StarFunddesc1"), Fund.GetCurrentLevelTotalGem().ToThousandthString());
        starNum.Text = Fund.StarNum.ToThousandthString();
        leftUpText.Text = LocalizedText.Get("OtherSystem/BattlePass/FreeRow");
        leftDownText.Text = LocalizedText.Get("StarFund/Ticket");
        btn_Buy.Button.SetInteractable(!Fund.HasVip);
        if (Fund.HasVip)
            btn_Buy.ShowText(LocalizedText.Get("Dialogs/Chest_Slot_Bought"));
        else
            btn_Buy.Show(Fund.GetStarFundPackDef(Fund.FundLevel));
        ShowRows<UI_StarFund_Card>("UI_StarFund_Card", static (card, row) => card.SetInfo(row));
        var track = slider.Object.Get<Widget>()!;
        slider.Object.SetActive(rows > 1);
        track.Size = track.Size with { X = grid.CellWidth * Math.Max(1, rows - 1) };
        slider.Show(SliderValue, "");
        Fund.CheckIfFinish();
    }

    public void ClickBuyButton_Normal() => Fund.TryBuyVIPTicket(fromPopup: false);
}
