namespace Zuvivi.Stores;

/// <summary>Where the player picks a slot's items from its pool.</summary>
public sealed class UIPanel_GiftCenter_FreeChoice : PopupUIBase
{
    [Names(ContentKind.Template)]
    private const string CellTemplate = "UI_GiftCenter_FreeChoiceCell2";

    private readonly List<UI_GiftCenter_FreeChoiceCell> poolCells = [];

    [Authored]
    private Label title { get; set; } = null!;

    [Authored]
    private Grid upperGrid { get; set; } = null!;

    [Authored]
    private Grid lowerGrid { get; set; } = null!;

    [Authored]
    private ScrollView scrollView { get; set; } = null!;

    [Authored]
    private KitButton confirmBtn { get; set; } = null!;

    [Authored]
    private KitButton clearBtn { get; set; } = null!;

    private static FreeChoiceStoreMgr Store => FreeChoiceStoreMgr.Instance;

    private static int Slot => Store.CurSelectIndex;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        confirmBtn.SetClick(ClickCloseBtnEvent);
        clearBtn.SetClick(Clear);
    }

    public override void OnShowBegin()
    {
        title.Text = string.Format(LocalizedText.Get("Script/FreeChoiceStore_1"), (Slot + 1).ToThousandthString());
        confirmBtn.SetText(LocalizedText.Get("Script/FreeChoiceStore_6"));
        clearBtn.SetText(LocalizedText.Get("Script/FreeChoiceStore_5"));
        if (Store.GetCardData(Slot) is { } card)
            QVAnalyticsHelper.FreeChoiceStore("select_panel", card.saveId);
        Redraw();
        if (IsOpenedAnew)
            scrollView.ResetPosition();
    }

    public override void ClickCloseBtnEvent()
    {
        UIManager.Instance!.CloseUIPanel(this, showLastUI: false);
        PackManager.RefreshGiftCenter();
    }

    private void Redraw()
    {
        if (Store.GetCardData(Slot) is not { } card)
        {
            ClickCloseBtnEvent();
            return;
        }
        var chosen = Store.GetSelectItems(Slot);
        UI_GiftCenter_FreeChoiceCell.ShowChoice(upperGrid, chosen, card.itemAmount, Selected);
        var pool = GameUtil.GetGiftRewards(Store.GetPool(card.groupId)?.Rewards);
        while (poolCells.Count < pool.Count)
        {
            var made = UIPoolManager.Instance!.Spawn(CellTemplate, lowerGrid.Object)!;
            made.PlaceInParent = int.MaxValue;
            poolCells.Add(made.Get<UI_GiftCenter_FreeChoiceCell>()!);
        }
        foreach (var (index, cell) in poolCells.Index())
        {
            cell.Object.SetActive(index < pool.Count);
            if (index < pool.Count)
                cell.SetInfo(pool[index], chosen.Contains(pool[index]), () => Selected(pool[index]));
        }
        lowerGrid.Reposition();
    }

    private void Selected(GiftReward reward)
    {
        if (reward.name is null)
            return;
        if (Store.TryAddOrRemoveSelectItems(Slot, reward.name, reward.num))
            Redraw();
        else
            UIUtil.ShowSimpleTipDialog(
                LocalizedText.Get("Script/FreeChoiceStore_8"),
                LocalizedText.Get("Script/FreeChoiceStore_9"),
                hideFirstUI: false
            );
    }

    private void Clear()
    {
        Store.ClearSelectItems(Slot);
        Redraw();
    }
}
