namespace Zuvivi.Stores;

/// <summary>Lists the rewards of a choice chest to pick from, below the picks made so far.</summary>
public sealed class UIPanel_MassifChoosePanel : PopupUIBase
{
    [Authored]
    private Label title { get; set; } = null!;

    [Authored]
    private SceneObject pickCells { get; set; } = null!;

    [Authored]
    private SceneObject rewardCells { get; set; } = null!;

    [Authored]
    private KitButton btn_Confirm { get; set; } = null!;

    [Authored]
    private KitButton btn_Clear { get; set; } = null!;

    private static MassifAutoChooseManager Chests => MassifAutoChooseManager.Instance;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Normal);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        btn_Confirm.SetClick(ClickCloseBtnEvent);
        btn_Clear.SetClick(() =>
        {
            Chests.ClearSelectItems();
            Redraw();
        });
    }

    public override void OnShowBegin() => Redraw();

    public void Selected(string name, int count)
    {
        if (Chests.TryAddOrRemoveSelectItems(name, count))
            Redraw();
        else
            UIUtil.ShowSimpleTipDialog(LocalizedText.Get("Script/FreeChoiceStore_8"), LocalizedText.Get("Script/FreeChoiceStore_9"));
    }

    private void Redraw()
    {
        title.Text = LocalizedText.Get("ChoiceChest/PickThree");
        btn_Confirm.SetText(LocalizedText.Get("Script/FreeChoiceStore_6"));
        btn_Clear.SetText(LocalizedText.Get("Script/FreeChoiceStore_5"));
        UI_MassifAutoChooseCell.ShowPicks(pickCells, null);
        var rewards = Chests.GetPool(Chests.GetGroupID())?.Rewards ?? [];
        for (int i = 0; i < rewardCells.Children.Count; i++)
        {
            var cell = rewardCells.Children[i].Get<UI_MassifAutoChooseCell>()!;
            cell.Object.SetActive(i < rewards.Count);
            if (rewards.ElementAtOrDefault(i) is not { name: { } name, num: var count })
                continue;
            cell.SetInfo(name, count, () => Selected(name, count));
            cell.SetSelected(Chests.IsSelected(name, count));
        }
    }
}
