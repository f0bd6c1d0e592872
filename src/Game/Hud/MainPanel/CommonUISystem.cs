namespace Zuvivi.Hud;

/// <summary>Owns the HUD of a level's scene, and decides what of it shows where.</summary>
public sealed partial class CommonUISystem : Singleton<CommonUISystem>
{
    /// <summary>Depth of a piece that stands before panels and lessons.</summary>
    public const int frontUIDepth = 29;
    public const int k_NO_ACTIVE_GOAL_PANEL = -1;

    private const string Headline = "Headline_UnLockHome";

    [Authored(Optional = true)]
    public UIPanel_MainPanel? mainPanel { get; set; }

    /// <summary>Pictures that a player can choose from.</summary>
    [Authored]
    public int playerProfileCount { get; set; } = 16;

    /// <summary>What covers the screen while levels change.</summary>
    [Authored]
    public UIPanel_Loading? uiPanel_loadPanel { get; set; }

    /// <summary>The win screen; made when it is first needed.</summary>
    [SharesLife]
    public UIPanel_LevelComplete LevelCompletePanel =>
        field ??= UIPoolManager.Instance!.Spawn("UIPanel_LevelComplete", Object)!.Get<UIPanel_LevelComplete>()!;

    [Authored(Optional = true)]
    public SceneObject? UI_Restore { get; set; }

    /// <summary>The HUD in a friend's camp.</summary>
    [Authored(Optional = true)]
    public UIPanel_FriendPanel? friendPanel { get; set; }

    /// <summary>A visited camp has none.</summary>
    [Authored(Optional = true)]
    public SceneObject? LegendaryItemsShowcase { get; set; }

    /// <summary>The level is won, and its screen shows.</summary>
    public bool isInLevelCompletedPanel { get; set; }

    /// <summary>Only the celebration of a win shows.</summary>
    public bool AreButtonsGone { get; private set; }

    /// <summary>The player's picture on the button of the profile.</summary>
    [SharesLife]
    public PictureWidget? profileCom { get; private set; }

    public string currentTipHeadLineStrKey { get; private set; } = "";

    /// <summary>The goal whose text shows; -1 for none.</summary>
    public static int m_activeGoalInfoPanel
    {
        get => Session.Of<Goals>().Shown;
        set => Session.Of<Goals>().Shown = value;
    }

    /// <summary>Items let go near it are sold.</summary>
    public static Vector3? SellButtonWorldPosition =>
        Instance?.mainPanel.OrNone()?.ObjectInfoBar.OrNone()?.SellBtn.OrNone() is { ActiveInHierarchy: true } button
            ? GuiManager.GetWorldPositionOfGUI(button)
            : null;

    public static SceneObject? StoneBarIcon => Instance?.mainPanel.OrNone()?.Bar_Stone.OrNone()?.m_iconSprite.OrNone()?.Object;

    public static SceneObject? ExitEventButton => Instance?.mainPanel.OrNone()?.btn_EventLevel_Exit;

    public void ShowMainPanel() => mainPanel.TrySetActive(true);

    public void HideLevelCompleteBackground() => Object.GetBelow<UIPanel_LevelComplete>()?.HideBackground();

    /// <summary>Shows the profile button with the player's picture.</summary>
    public void ShowOrHide_CommonBtn()
    {
        HudButtons.Find("Btn_Profile").Refresh();
        SetPlayerInfo();
    }

    public void SetPlayerInfo() => SetProFilePicUrl(QVNakamaFriendService.Instance.GetMyUserModel()?.ProfilePicUrl);

    public void SetProFilePicUrl(string? name)
    {
        profileCom = mainPanel.OrNone()?.profile.OrNone()?.Find("Bg/profile")?.Get<PictureWidget>();
        if (profileCom is { } picture)
            picture.Texture = UIUtil.GetProfileTexture(string.IsNullOrEmpty(name) ? Consts.playerDefaultAvator : name);
    }

    /// <summary>Shows how long no elf tires.</summary>
    public void RefreshElfInfinityEnergy(bool canShow)
    {
        var energy = ElfInfinityEnergy.Instance;
        bool isShown = canShow && energy.IsInInfinity();
        float left =
            isShown && energy.GetInfinityTotalSecond() > 0
                ? (float)energy.GetInfinityTimeLeft().TotalSeconds / energy.GetInfinityTotalSecond()
                : 0;
        mainPanel
            .OrNone()
            ?.SetElfInfinityEnergy(isShown, 1 - left, isShown ? UIUtil.GetFormatTime_BySecond_TwoUnit(energy.GetInfinityTimeLeft()) : "");
    }

    public static void ClearAllDrawnObjectsArrow()
    {
        try
        {
            foreach (var item in DrawnObject.GetAllDrawnObjects())
                item.TryRemoveTapArrow();
        }
        catch (Exception e)
        {
            Session.Log.Info($"Some tap arrows stay: {e.Message}");
        }
    }

    /// <summary>Shows the home's stars.</summary>
    public void ResetGoal() => InLevel_UIEventHandler.ForceUpdateHomeStarTally(playFeedback: false, forceReset: true);

    /// <summary>Shows a tip over the land.</summary>
    public void CreateOrRefreshTipHeadLine(string strKey)
    {
        currentTipHeadLineStrKey = strKey;
        if (mainPanel.OrNone() is not { } panel)
            return;
        if (!panel.Headline_threeCombineTF.Exists())
            panel.Headline_threeCombineTF = UIPoolManager.Instance?.Spawn(Headline, panel.Object);
        if (!panel.Headline_threeCombineTF.Exists())
            return;
        panel.Headline_threeCombineTF.SetActive(true);
        RefreshTipHeadLine();
    }

    public void RefreshTipHeadLine()
    {
        if (mainPanel.OrNone() is not { } panel || panel.Headline_threeCombineTF.OrNone() is not { } headline)
            return;
        headline.SetParent(panel.Object, keepWorldPlace: false);
        (headline.LocalScale, headline.LocalPosition) = (Vector3.One, new Vector3(0, 320, 0));
        panel.Headline_Text = headline.GetBelow<Label>(includeInactive: true);
        panel.Headline_Text.SetText(LocalizedText.Get(currentTipHeadLineStrKey));
    }

    /// <summary>Writes every text of the HUD anew. Closed panels go: some write their texts only when they are made.</summary>
    public static void Refresh_ByChangeLanguage()
    {
        UIManager.DestroyAllKept();
        (QVNakamaFriendService.Instance as QVNakamaFriendService)?.FollowLanguage();
        Component_ObjectInfoBar.ForceUpdataCurrent_ShowInfo();
        Instance?.RefreshTipHeadLine();
        foreach (var label in World.Current.FindAll<TermLabel>(includeInactive: true))
            label.Write();
        foreach (var area in Board.Instance?.m_fogMap?.FogAreas.Values ?? [])
            area.OrNone()?.UpdateCountText();
        if (Instance?.mainPanel.OrNone() is not { } panel)
            return;
        panel.GoalContainer.OrNone()?.WriteTexts();
        UI_MainPanel_BattleIconTween.SetProgressLabel();
        ShowPoints(panel, Game.CurrentLevel?.Data);
        foreach (var bar in panel.Object.GetAllBelow<Component_CurrencyBar>(includeInactive: true))
            bar.RefreshInfo();
    }

    /// <summary>How many elves can be merged, on the button of their book.</summary>
    public static void RefreshElvesBookPIP()
    {
        if (Game.InAHomeArea)
            ZuviviBookPip.ForceUpdatePIPCount();
    }

    public void TryRefreshIconTimeShop()
    {
        Component_TimedShopMenu.RefreshOnDayChange();
        if (Game.InAHomeArea)
            mainPanel.OrNone()?.icon_TimedShop.OrNone()?.RefreshAllItems();
    }

    public void SetDiscoveryBtnState() => mainPanel.OrNone()?.DiscoveryHudButton.OrNone()?.ShowOrHideBtn();

    /// <summary>Refreshes the shop's tabs, and the red dot of its HUD button from what they hold.</summary>
    public static void RefreshUberShop()
    {
        int news =
            Component_TimedShopMenu.TimedShopNewItemCount
            + Component_ShopMenu.EggShopReadyToUnlockCount
            + Component_ShopMenu.ChestShopReadyToUnlockCount
            + Component_ShopMenu.ChestShopFreeItemCount
            + Component_BuildMenu.BuildShopReadyToUnlockCount;
        UberShopSystem.RefreshUberShop();
        Instance?.mainPanel.OrNone()?.UberShopButton!.SetPipStatusInHome(news);
    }

    protected override void OnStarted() => NorvikSdkListener.OnShareSuccess += OnShared;

    protected override void OnDestroyed() => NorvikSdkListener.OnShareSuccess -= OnShared;

    protected override void OnDisabled() => StopAllRoutines();

    protected override void OnAppFocus(bool hasFocus)
    {
        if (hasFocus)
            NetworkHelper.TryExecuteWithServerTime(null, null);
    }

    private static void OnShared(string payload)
    {
        Toast.ShowTip("Script/Share_Success", InfoTextColorID.Green, TextTypeID.LocKey);
        if (payload.Split('|') is ["shareTofriend", _])
            FriendsSystem.Instance.OnShareFriendSuccessCB();
    }

    private sealed class Goals
    {
        public int Shown = k_NO_ACTIVE_GOAL_PANEL;
    }
}
