namespace Zuvivi.Hud;

/// <summary>Offers to open a victory chest now, for gems. A chest that becomes ready meanwhile is collected for nothing.</summary>
public sealed class Component_ModalVictoryChest_PurchaseConfirmationItem : PopupUIBase, IModalDialog
{
    [Authored]
    private VictoryChestView chest { get; set; } = null!;

    [Authored]
    private SceneObject labelReadyIn { get; set; } = null!;

    [Authored]
    private SceneObject labelOtherUnlockInProgress { get; set; } = null!;

    public int chestIndex { get; private set; }

    private VictoryChestVO Slot => VictoryChestManager.chestsInventory[chestIndex];

    public override void InitPanel()
    {
        InitByDefaultFormat();
        SetTweenTime(UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        IsInit = true;
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        if (definition is not PurchaseConfirmationDefinition question)
            return;
        chestIndex = question.ChestId;
        SetChest();
    }

    public void SetChest()
    {
        chest.Show(Slot, showsPrice: true, punch: 0.25f);
        labelReadyIn.SetActive(chest.State == VictoryChestState.Unlocking);
        labelOtherUnlockInProgress.SetActive(chest.State == VictoryChestState.Locked);
    }

    [Authored]
    public void ButtonPressed()
    {
        switch (Slot.GetState())
        {
            case VictoryChestState.Locked or VictoryChestState.Unlocking:
                ConfirmPurchase();
                break;
            case VictoryChestState.Ready:
                Component_ModalVictoryChestRoom.Collect(chestIndex, isSkipped: false);
                Hide();
                break;
        }
    }

    public void ConfirmPurchase()
    {
        if (!Currencies.CanAfford(CurrencyID.Premium, Slot.GemCost))
        {
            Hide();
            Currencies.ShowNotEnoughPremiumCurrency();
            QVAnalyticsHelper.ia_analysis_action("ia_gems_lack");
            return;
        }
        using var save = QVSaveLoad.Together();
        Currencies.Charge(CurrencyID.Premium, Slot.GemCost, "speedUp_" + Slot.m_chestTemplateName);
        CollectChest();
    }

    public void CollectChest()
    {
        Component_ModalVictoryChestRoom.Collect(chestIndex, isSkipped: true);
        Hide();
        Component_LevelLootWorldButton.ShowIfHidden();
    }

    public void Hide() => UIManager.Instance?.CloseUIPanel(this);

    protected override void OnFrame()
    {
        if (chest.IsOutdated)
            SetChest();
    }
}
