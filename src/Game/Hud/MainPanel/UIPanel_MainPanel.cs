namespace Zuvivi.Hud;

/// <summary>The main HUD of a level: bars, goals, buttons, the selected item, and the icons that fly to them.</summary>
public sealed partial class UIPanel_MainPanel : UIBase
{
    private const string RightClip = "RightPip/Clip/";
    private const string Fold = RightClip + "RightBottomMiddleContainer/FoldBtnsContainer";
    private const string LeftBottom = "LeftPip/LeftBottomContainer";

    /// <summary>A headline over the middle of the screen.</summary>
    [Authored]
    public Label? HeadlineGeneric_Label { get; set; }

    [Authored]
    public Component_UITransition? HeadlineGeneric_Transitioner { get; set; }

    [Authored]
    public Component_UITransition? Headline_ZuvivisAsleep_Transitioner { get; set; }

    [Authored]
    public SceneObject? Headline_Defeat { get; set; }

    /// <summary>The level's points.</summary>
    [Authored]
    public Label? ScoreLabel_PointsAmount { get; set; }

    /// <summary>Where flying points land.</summary>
    [Authored]
    public Widget? ScorePointsFlyTarget { get; set; }

    [Authored]
    public Component_ObjectInfoBar? ObjectInfoBar { get; set; }

    /// <summary>The bars stand in panels of their own, so that they can be lifted over others.</summary>
    [Authored]
    public ClipPanel? Obj_Bar_Coins { get; set; }

    [Authored]
    public ClipPanel? Obj_Bar_Stone { get; set; }

    [Authored]
    public ClipPanel? Obj_Bar_Premium { get; set; }

    [Authored]
    public Component_CurrencyBar? Bar_Coins { get; set; }

    [Authored]
    public Component_CurrencyBar? Bar_Stone { get; set; }

    [Authored]
    public Component_CurrencyBar? Bar_Premium { get; set; }

    [Authored]
    public Component_CurrencyBar? chooseLevel_bar_energy { get; set; }

    [Authored]
    public UI_GoalContainer? GoalContainer { get; set; }

    [Authored]
    public Component_LevelTimer LevelTimer { get; set; } = null!;

    [Authored]
    public UI_MapleLeaf_Btn MapleLeafBtn { get; set; } = null!;

    /// <summary>The shade of the opening guide.</summary>
    [Authored]
    public SceneObject GuideYinyingTF { get; set; } = null!;

    [Authored]
    public SceneObject? TimeUpBanner { get; set; }

    [Authored]
    public SceneObject? settingBtn { get; set; }

    [Authored]
    public SceneObject? profile { get; set; }

    [Authored]
    public SceneObject? friendBtn { get; set; }

    [Authored]
    public SceneObject? friendBtnPip { get; set; }

    [Authored]
    public SceneObject? btn_EventLevel_Exit { get; set; }

    [Authored]
    public Component_ShopButton? UberShopButton { get; set; }

    /// <summary>They ask the player to spend what there is no more room for.</summary>
    [Authored]
    public Component_UITransition? Obj_BuildButtonSpendBannerTransitioner { get; set; }

    [Authored]
    public Component_UITransition? Obj_EggButtonSpendBannerTransitioner { get; set; }

    [Authored]
    public SceneObject? Obj_ZuviviBookButton { get; set; }

    [Authored]
    public SceneObject? ZuviviBook_Pip { get; set; }

    [Authored]
    public Label? Label_ZuviviBook_PipCount { get; set; }

    /// <summary>New elves fly there.</summary>
    [Authored]
    public SceneObject? zuviviBookFlyTran { get; set; }

    [Authored]
    public SceneObject? zuviviTweenRoot { get; set; }

    [Authored]
    public Component_VictoryChestsEntryButton? victoryChestsInventory { get; set; }

    [Authored]
    public Icon_TimedShop? icon_TimedShop { get; set; }

    [Authored]
    public SceneObject? battlePassContainer { get; set; }

    [Authored]
    public SceneObject battlePass_TaskProgress { get; set; } = null!;

    [Authored]
    public SpriteWidget battlePass_TaskIcon { get; set; } = null!;

    [Authored]
    public SceneObject battlePass_FinishContainer { get; set; } = null!;

    [Authored]
    public UI_MainPanel_BattleIconTween battlePassAnim { get; set; } = null!;

    [Authored]
    public SceneObject? WorldBtn_Arrow_Orange_Bouncing { get; set; }

    [Authored]
    public SceneObject? WinTargetContainer { get; set; }

    [Authored]
    public Component_DrawnObjectIcon? WinTarget_ObjIcon { get; set; }

    [Authored]
    public Label? WinTarget_WinTip { get; set; }

    [Authored]
    public Component_ToWinPanel? ToWinPanel { get; set; }

    [Authored]
    public Component_Button_ScrollLock? ScrollLockButton { get; set; }

    /// <summary>The edge of the screen glows when the player pulls at a locked view.</summary>
    [Authored]
    public Component_FadeInOut fadeInOutComponent { get; set; } = null!;

    /// <summary>Flying icons begin there.</summary>
    [Authored]
    public SceneObject? MainfaceEffectPoint { get; set; }

    /// <summary>Frames as large as the screen, less what its edges hide.</summary>
    [Authored]
    public Widget? leftPin { get; set; }

    [Authored]
    public Widget? rightPin { get; set; }

    [Authored]
    public SceneObject? network_connecting { get; set; }

    [Authored]
    public SceneObject? network_connectError { get; set; }

    [Authored]
    public SceneObject? elfInfinityEnergyContainer { get; set; }

    [Authored]
    public ProgressBar? elfInfinityEnergySlider { get; set; }

    [Authored]
    public Label? elfInfinityCountDown { get; set; }

    [Authored]
    public SceneObject? inEvent_CountDownClock { get; set; }

    [Authored]
    public Label? inEvent_countDownLabel { get; set; }

    /// <summary>Where rewards gather before they go.</summary>
    [Authored]
    public SceneObject? rewardContainerRoot { get; set; }

    /// <summary>The tip over the land; made when it is first needed.</summary>
    public SceneObject? Headline_threeCombineTF { get; set; }

    public Label? Headline_Text { get; set; }

    [SharesLife]
    public Grid? rightTopContainerGrid_InHome_01 { get; private set; }

    [SharesLife]
    public Grid? rightBotContainerGrid_InHome_01 { get; private set; }

    [SharesLife]
    public Grid? leftBotContainerGrid_InHome_01 { get; private set; }

    public Grid? leftBotContainerGrid_InHome_02 { get; private set; }

    public SceneObject? btn_chooseLevel { get; private set; }

    public Component_UITransition? Headline_ZuvivisAsleep_WorldMapArrowReminder { get; private set; }

    /// <summary>Reminds a player with full energy of the levels.</summary>
    public Label? tipLabel { get; private set; }

    private Vector3? coinsPlace;

    [SharesLife]
    public SceneObject? btn_backHome { get; private set; }

    public Widget? topRightContainer { get; private set; }

    public override void InitPanel()
    {
        if (IsInit)
            return;
        rightTopContainerGrid_InHome_01 = Part<Grid>(RightClip + "RightTopGridContainer_InHome_01");
        rightBotContainerGrid_InHome_01 = Part<Grid>(RightClip + "RightBottomMiddleContainer/RightBottomContainerGrid_InHome_01");
        leftBotContainerGrid_InHome_01 = Part<Grid>(LeftBottom + "/GridContainer_01");
        leftBotContainerGrid_InHome_02 = Part<Grid>("LeftPip/LeftBotContainerGrid_InHome_02");
        btn_chooseLevel = Object.Find(LeftBottom + "/Btn_ChooseLevel");
        Headline_ZuvivisAsleep_WorldMapArrowReminder = btn_chooseLevel
            ?.Find("Sprite/Arrow_Transient_ZuvivisAsleep")
            ?.Get<Component_UITransition>();
        tipLabel = btn_chooseLevel?.Find("Sprite/Label")?.Get<Label>();
        btn_backHome = Object.Find(LeftBottom + "/Btn_BackHome");
        topRightContainer = Part<Widget>("TopRight");
        FindFoldColumn();
        FindOffers();
        base.InitPanel();
    }

    /// <summary>Lays out again what shows and hides by itself.</summary>
    public void RefreshPerSecond()
    {
        if (Game.InAHomeArea)
        {
            rightTopContainerGrid_InHome_01?.Reposition();
            leftBotContainerGrid_InHome_01?.Reposition();
        }
        if (Game.InAHomeArea || Game.InAnEventArea)
            rightBotContainerGrid_InHome_01?.Reposition();
        RefreshGiftBtn();
        RefreshFoldBtnArea();
        if (friendBtn is { Active: true })
            friendBtn.Get<ClosedLook>()!.Show(!AreFriendsOpen);
    }

    public void RegisterScreenChangeEvent()
    {
        if (!this.Exists())
            return;
        ResizeMainPanel();
        UExt.ResizeUIWidgetForSpecialScreen(topRightContainer, MyDirection.Right);
    }

    public void ResizeMainPanel()
    {
        float offset = UIManager.GetWidgetRectPixelOffset();
        SetWidgetRect(Math.Max(offset, 0), Math.Max(-offset, 0));
    }

    /// <param name="left">Pixels that the screen hides at its left.</param>
    public void SetWidgetRect(float left, float right)
    {
        if (Object.GetAbove<UiRoot>() is not { } root)
            return;
        // The panel is scaled down on a narrow screen.
        float scale = Object.LocalScale.X;
        float height = root.Height / scale;
        float width = root.Width / scale;
        float pixel = root.PixelSize / scale;
        leftPin.OrNone()?.SetRect(-width / 2 + pixel * left, -height / 2, width, height);
        rightPin.OrNone()?.SetRect(-width / 2 - pixel * right, -height / 2, width, height);
    }

    public void SetGoalStarCountPanelDepth(bool front)
    {
        SetDepth(GoalContainer.OrNone()?.StarTally_Obj.OrNone()?.Get<ClipPanel>(), front);
        StarFundManager.Instance.RefreshStarFundPopup();
    }

    /// <param name="inGemsPlace">It moves over the gems, because the panel has something in its own place.</param>
    public void SetCoinBtnDepth(bool front, bool inGemsPlace = false)
    {
        SetDepth(Obj_Bar_Coins, front);
        if (Obj_Bar_Coins.OrNone()?.Object is not { } coins || Obj_Bar_Premium.OrNone()?.Object is not { } gems)
            return;
        coinsPlace ??= coins.LocalPosition;
        coins.LocalPosition = inGemsPlace ? gems.LocalPosition : coinsPlace.Value;
    }

    public void SetStoneBtnDepth(bool front) => SetDepth(Obj_Bar_Stone, front);

    public void SetVictoryChestDepth(bool front) =>
        SetDepth(
            victoryChestsInventory.OrNone() is { } chests ? chests.Get<ClipPanel>() ?? chests.Object.Parent?.Get<ClipPanel>() : null,
            front
        );

    public void SetPremiumBtnDepth(bool front, bool enableBtn)
    {
        SetDepth(Obj_Bar_Premium, front);
        if (Obj_Bar_Premium.OrNone()?.Object.GetBelow<Button>(includeInactive: true) is { } buy)
            buy.IsEnabled = enableBtn;
    }

    protected override void OnCreated() => InitPanel();

    protected override void OnStarted()
    {
        tipLabel.TrySetActive(false);
        AddListenerToBtns();
        LifeCycleMgr.Instance.RegisterEvent(ActionType.OnScreenChange, RegisterScreenChangeEvent, execWhenRegister: true);
    }

    protected override void OnEnabled() => StartRoutine(RefreshNetWorkIcon());

    protected override void OnDisabled() => StopAllRoutines();

    protected override void OnDestroyed() => LifeCycleMgr.Instance.UnRegisterEvent(ActionType.OnScreenChange, RegisterScreenChangeEvent);

    private static void SetDepth(ClipPanel? panel, bool front)
    {
        if (panel.Exists())
            panel.Depth = front ? CommonUISystem.frontUIDepth : 0;
    }

    private T? Part<T>(string path)
        where T : class => Object.Find(path)?.Get<T>();
}
