/*
 * Fills a pooled list with one entry per nest of the shop system's catalogue and lets the player
 * pick for one selection. The definition passed to InitFromDefinition says which selection;
 * CreateItems then hands that type and a nest's id to each entry. Clicks are handled by the
 * entries themselves, so the panel keeps no record of what is picked.
 */
namespace Zuvivi.Offers;

/// <summary>The catalogue of the market's nests. A click adds a kind to a selection, or takes it out.</summary>
public sealed class UIPanel_AutoChooseShop_ChooseItem : PopupUIBase, IModalDialog
{
    [Names(ContentKind.Template)]
    private const string Entry = "UI_AutoChooseShop_ChooseItem";

    private readonly List<SceneObject> chooseItemList = [];
    private AutoChooseShopSystem.ShopPopupUIType shopPopupUIType;

    [Authored]
    private Label title { get; set; } = null!;

    [Authored]
    private ScrollView scrollView { get; set; } = null!;

    [Authored]
    private Grid uiGrid { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        // A definition of another type leaves the panel as it was.
        if (definition is not UIPanelData_AutoChooseShop_ChooseItem data)
            return;
        title.Text = LocalizedText.Get("SuperMarket/Choose");
        // Must be set before CreateItems, which passes it on to the entries.
        shopPopupUIType = data.shopPopupUIType;
        CreateItems();
    }

    /// <summary>Fills an entry for each nest, reusing the entries while the catalogue keeps its size.</summary>
    public void CreateItems()
    {
        var catalogue = AutoChooseShopSystem.Instance.totalShowItemDataSortList;
        // After a change of size the list is emptied, so the loop below spawns an entry at each
        // index. With equal sizes the index never reaches the list's count, and the old entries
        // are only filled anew.
        if (chooseItemList.Count != catalogue.Count)
            CycleItems();
        for (int i = 0; i < catalogue.Count; i++)
        {
            if (i == chooseItemList.Count)
            {
                chooseItemList.Add(UIPoolManager.Instance!.Spawn(Entry, uiGrid.Object)!);
                // The largest index asks for the last place among the children, so the grid
                // follows the catalogue's order.
                chooseItemList[i].PlaceInParent = int.MaxValue;
            }
            chooseItemList[i].Get<UI_AutoChooseShop_ChooseItem>()!.SetItemInfo(shopPopupUIType, catalogue[i].itemId);
        }
        uiGrid.Reposition();
        scrollView.ResetPosition();
    }

    /// <summary>Returns all entries to the pool.</summary>
    public void CycleItems()
    {
        foreach (var entry in chooseItemList)
            UIPoolManager.Instance!.UnSpawn(Entry, entry);
        chooseItemList.Clear();
    }
}
