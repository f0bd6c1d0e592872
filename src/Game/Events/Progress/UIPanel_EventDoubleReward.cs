namespace Zuvivi.Events;

/// <summary>After an event, sells draws of three of its ladder's rewards. The last draw is collected.</summary>
public sealed class UIPanel_EventDoubleReward : PopupUIBase, IModalDialog
{
    [Names(ContentKind.Panel)]
    public const string Panel = "UIPanel_EventDoubleReward";

    private static readonly Vector3 middleBtnPos = new(0, -286, 0);
    private static readonly Vector3 leftBtnPos = new(-300, -286, 0);

    private string eventName = "";
    private int spinCount;
    private List<int> pickedLevels = [];

    [Authored]
    private EventStage stage { get; set; } = null!;

    /// <summary>Its children are the cells of the levels.</summary>
    [Authored]
    private SceneObject rewards { get; set; } = null!;

    [Authored]
    private KitPrice shuffleBtn { get; set; } = null!;

    [Authored]
    private SceneObject shuffleLabel { get; set; } = null!;

    [Authored]
    private SceneObject collectBtn { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        shuffleBtn.Button.SetClick(() => OnClickShuffleBtn(GetNextPurchaseCost()));
    }

    public void InitFromDefinition(ModalDialogDefinition definition) =>
        (eventName, spinCount, pickedLevels) = (((UI_CommonEventDef)definition).eventName, 0, []);

    public override void OnShowBegin()
    {
        stage.Show(eventName);
        Refresh();
    }

    public int GetNextPurchaseCost() => EventDoubleDraw.CostOf(spinCount);

    public void OnClickShuffleBtn(int cost)
    {
        // The button still takes clicks while the panel moves out.
        if (!UIManager.ContainesUI(Panel))
            return;
        if (!Currencies.CanAfford(CurrencyID.Premium, cost))
        {
            Currencies.ShowNotEnoughPremiumCurrency();
            return;
        }
        spinCount++;
        pickedLevels = EventDoubleDraw.Spin(eventName, cost);
        EventDoubleDraw.MarkUnsettled();
        Refresh();
    }

    [Authored]
    public void OnClickCollectBtn()
    {
        EventDoubleDraw.Collect(eventName);
        base.ClickCloseBtnEvent();
    }

    /// <summary>Leaving collects too, so that the gems spent always buy the last draw.</summary>
    public override void ClickCloseBtnEvent() =>
        UIPanel_EventEndPack.AskToLeave(
            spinCount > 0 ? LocalizedText.Get("Script/Event/LeaveWithDraw") : LocalizedText.Thanksgiving_End_of_Event_Offer2_Confirm_Exit,
            OnClickCollectBtn
        );

    private static void SetIsDouble(UI_EventProgressRewardItem cell, bool isDouble)
    {
        cell.Object.Find("DoubleTip/Double")!.SetActive(isDouble);
        cell.Object.Find("DoubleTip/One")!.SetActive(!isDouble);
        if (isDouble)
            cell.Highlight();
    }

    private void Refresh()
    {
        int length = KXEventManager.GetProgressLength(eventName);
        foreach (var (i, child) in rewards.Children.Index())
        {
            child.SetActive(i < length);
            if (i >= length)
                continue;
            var cell = child.Get<UI_EventProgressRewardItem>()!;
            cell.SetItemInfo(KXEventManager.GetProgressGift(eventName, i + 1), isCollected: false, null, null, isLocked: false);
            SetIsDouble(cell, pickedLevels.Contains(i + 1));
        }
        shuffleBtn.Object.LocalPosition = spinCount > 0 ? leftBtnPos : middleBtnPos;
        shuffleBtn.Show(CurrencyID.Premium, GetNextPurchaseCost());
        shuffleLabel.SetActive(spinCount > 0);
        collectBtn.SetActive(spinCount > 0);
    }
}
