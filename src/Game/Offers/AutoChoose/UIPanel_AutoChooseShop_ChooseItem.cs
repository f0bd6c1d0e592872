namespace Zuvivi.Offers;

/// <summary>The catalogue of the market's nests. A click adds a kind to a selection, or takes it out.</summary>
public sealed class UIPanel_AutoChooseShop_ChooseItem : PopupUIBase, IModalDialog
{
    [Names(ContentKind.Template)] private const string Entry = "UI_AutoChooseShop_ChooseItem";

    [Authored] private Label title { get; set; } = null!;
    [Authored] private ScrollView scrollView { get; set; } = null!;
    [Authored] private Grid uiGrid { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        if (definition is not UIPanelData_AutoChooseShop_ChooseItem data)
            return;
        title.Text = LocalizedText.Get("SuperMarket/Choose");
        // The catalogue never changes once it is filled, so the entries are made once and kept.
        var catalogue = AutoChooseShopSystem.Instance.totalShowItemDataSortList;
        for (int i = 0; i < catalogue.Count; i++)
        {
            var entry = i < uiGrid.Object.Children.Count ? uiGrid.Object.Children[i] : UIPoolManager.Instance!.Spawn(Entry, uiGrid.Object)!;
            entry.Get<UI_AutoChooseShop_ChooseItem>()!.SetItemInfo(data.shopPopupUIType, catalogue[i].itemId);
        }
        uiGrid.Reposition();
        scrollView.ResetPosition();
    }
}
