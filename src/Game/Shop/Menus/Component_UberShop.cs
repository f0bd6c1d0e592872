namespace Zuvivi.Shop;

/// <summary>The coin shops as one market stall with four tabs.</summary>
public sealed partial class Component_UberShop : PopupUIBase
{
    public const int TimedTab = 0;
    public const int EggTab = 1;
    public const int ChestTab = 2;
    public const int BuildTab = 3;

    private bool isTabButtonJustClicked;

    [Authored]
    private SceneObject tabs { get; set; } = null!;

    [Authored]
    private Label title { get; set; } = null!;

    [Authored]
    private Label keeperLabel { get; set; } = null!;

    public IReadOnlyList<Component_UberShop_Tab> TabButtons { get; private set; } = [];

    public static bool GetCanActiveAtIndex(int index) =>
        index switch
        {
            TimedTab => Game.InAHomeArea && Component_TimedShopMenu.IsEnabled,
            EggTab => Component_ShopMenu.IsEggShopActive,
            ChestTab => Component_ShopMenu.IsShopActive,
            BuildTab => Component_BuildMenu.IsBuildShopActive,
            _ => false,
        };

    public static int GetPipCountAtIndex(int index) =>
        !GetCanActiveAtIndex(index)
            ? 0
            : index switch
            {
                TimedTab => Component_TimedShopMenu.TimedShopNewItemCount,
                EggTab => Component_ShopMenu.EggShopReadyToUnlockCount,
                ChestTab => Component_ShopMenu.ChestShopReadyToUnlockCount + Component_ShopMenu.ChestShopFreeItemCount,
                _ => Component_BuildMenu.BuildShopReadyToUnlockCount,
            };

    public override void InitPanel()
    {
        InitByDefaultFormat();
        _uiPriority = UIPriority.Unique;
        SetCustomTweenTime(0.15f, 0.3f);
        _bgMaskBtn.OnClick(CloseShopClicked);
        TabButtons = tabs.GetAllBelow<Component_UberShop_Tab>(includeInactive: true);
        Component_TimedShopMenu.SetShelf(TabButtons[TimedTab].Shelf);
        Component_ShopMenu.SetShelves(TabButtons[EggTab].Shelf, TabButtons[ChestTab].Shelf);
        Component_BuildMenu.SetShelf(TabButtons[BuildTab].Shelf);
        IsInit = true;
    }

    public override void OnRefresh()
    {
        Object.SetActive(true);
        if (!isShowUI)
            MoveOffScreen();
        RegisterScreenChangeEvent();
        // A lesson or a discovery may have opened a tab since the last count.
        Currencies.UpdateShopPips();
        int[] choices = [UberShopSystem.currentTabIndex, TimedTab, EggTab, ChestTab, BuildTab];
        SwitchTabTo(Game.InAwayLevel ? ChestTab : choices.FirstOrDefault(GetCanActiveAtIndex, ChestTab));
    }

    public void SwitchTabTo(int index)
    {
        if (index is < TimedTab or > BuildTab)
            return;
        UberShopSystem.currentTabIndex = index;
        UberShopSystem.MarkLookedAt(index);
        foreach (var (i, tab) in TabButtons.Index())
            tab.SetBtnState(i, i == index, GetCanActiveAtIndex(i), OnTabClicked);
        title.Text = LocalizedText.Get(TabButtons[index].TitleTerm);
        keeperLabel.Text = LocalizedText.Get(TabButtons[index].HintTerm);
        if (index == TimedTab)
            Component_TimedShopMenu.MenuButtonPressed();
        else if (index == BuildTab)
            Component_BuildMenu.BuildMenuButtonPressed();
        else
            Component_ShopMenu.ShopMenuButtonPressed(index == EggTab ? ShopButtonID.EggShop : ShopButtonID.ChestShop);
        RefreshTip();
        Currencies.UpdateShopPips();
        RefreshAllPips();
    }

    public void OnTabClicked(int tabIndex)
    {
        if (tabIndex == UberShopSystem.currentTabIndex)
            return;
        if (!GetCanActiveAtIndex(tabIndex))
        {
            if (Game.InAHomeArea)
                PopupExtension.TellFunctionNotOpen();
            else
                Toast.ShowTip("UI/CoinShop/OnlyInCamp", InfoTextColorID.Red, TextTypeID.LocKey);
            return;
        }
        isTabButtonJustClicked = true;
        SwitchTabTo(tabIndex);
    }

    public void RefreshAllPips()
    {
        for (int i = 0; i < TabButtons.Count; i++)
            TabButtons[i].Pip.SetPipStatus(GetPipCountAtIndex(i), unActive: !GetCanActiveAtIndex(i));
    }

    public void CloseShopClicked() => UIManager.Instance?.CloseUIPanel(this, showLastUI: true);

    [Authored]
    public void OnBtnPremiumShopClicked() => PremiumShopSystem.Instance.ShowPanel(ShowUIType.ReplaceFirst);

    public override void BackPressed()
    {
        if (!isTabButtonJustClicked)
            CloseShopClicked();
    }

    public override void OnShowBegin()
    {
        if (CommonUISystem.Instance?.mainPanel.OrNone() is { } hud && !hud.Obj_Bar_Coins!.Object.Active)
            foreach (var bar in (ReadOnlySpan<ClipPanel>)[hud.Obj_Bar_Coins, hud.Obj_Bar_Stone!, hud.Obj_Bar_Premium!])
                bar.SetActive(true);
        SetBarsInFront(true);
        RefreshAllPips();
        RefreshTip();
        RewardCollectionManager.Instance.SetOffset(OFFSETCONST.RightTopToLeftALittle);
        // This hook runs again when a dialog over the shop closes.
        OnHideBegin();
        LifeCycleMgr.Instance.RegisterEvent(ActionType.OnScreenChange, RegisterScreenChangeEvent, execWhenRegister: true);
    }

    public override void OnShowEnd() => closeBtn.SetActive(true);

    public override void OnHideBegin() => LifeCycleMgr.Instance.UnRegisterEvent(ActionType.OnScreenChange, RegisterScreenChangeEvent);

    public override void OnHideEnd()
    {
        ResetShopTip();
        SetBarsInFront(false);
        CommonUISystem.RefreshUberShop();
    }

    public override void OnRemove()
    {
        MoveOffScreen();
        DeactiveUI();
        if (Game.InAHomeArea && Game.GameState == GameStateID.InLevel && !Game.IsChangingScenes)
            QVSaveLoad.SaveCamp(Game.CurrentLevel!, upload: false);
    }

    protected override void OnLateFrame() => isTabButtonJustClicked = false;

    protected override void OnEnabled() => ExternalTap.CountHandler(1);

    protected override void OnDisabled()
    {
        ExternalTap.CountHandler(-1);
        // A scene change closes panels without their hooks.
        OnHideBegin();
    }

    private static void SetBarsInFront(bool front)
    {
        if (CommonUISystem.Instance?.mainPanel.OrNone() is not { } hud)
            return;
        hud.SetCoinBtnDepth(front);
        hud.SetStoneBtnDepth(front);
        hud.SetPremiumBtnDepth(front, enableBtn: true);
    }
}
