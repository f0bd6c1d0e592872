namespace Zuvivi.Seasonal;

// Its buttons on the HUD and on the level map.
public sealed partial class FridayActiveManager
{
    [Names(ContentKind.Template)] private const string ButtonTemplate = "Btn_FridayActivity";

    private FridayButton? btn_fridayActive, btn_fridayActive_chooseLevel;
    private bool areBundlesLoaded, hasSendEvent;

    /// <summary>Shown instead of the progress once the rewards are collected.</summary>
    public static string DoneText =>
        LocalizedText.Get("Script/Competition_Dec_2017_End_Event_Title").Replace("{0}", "", StringComparison.Ordinal).Replace('！', '!').Trim();

    private UtilState State => IsRunning() ? Registry.GetActivityState(ExtraActivityType.FridayActivity) : UtilState.Close;

    public void LoadBundles() => areBundlesLoaded = areBundlesLoaded
        || QVServices.GetAssetBundleService.LoadBundlesByAssets([ButtonTemplate, UIPanel_FridayActive.Panel, UIPanel_FridayActiveNotice.Panel, UIPanel_FridayActiveDesc.Panel]);

    /// <summary>Runs in every frame. The button is made at its first showing, so a closed activity loads no picture.</summary>
    public void ShowOrHideBtn()
    {
        if (!areBundlesLoaded)
            return;
        var state = Game.InAHomeArea ? State : UtilState.Close;
        bool isShown = state != UtilState.Close;
        if (!isShown && !btn_fridayActive.Exists() || CommonUISystem.Instance?.mainPanel.OrNone()?.leftBotContainerGrid_InHome_01 is not { } grid)
            return;
        if (!btn_fridayActive.Exists())
            btn_fridayActive = MakeButton(grid.Object);
        if (state == UtilState.Open)
            btn_fridayActive.ShowCountdown(isOpen: true, Registry.GetRemainTimeToEnd(ExtraActivityType.FridayActivity), CanCollect);
        else if (state == UtilState.Notice)
            btn_fridayActive.ShowCountdown(isOpen: false, Registry.GetRemainTimeToStart(ExtraActivityType.FridayActivity), hasReward: false);
        if (btn_fridayActive.Object.Active == isShown)
            return;
        btn_fridayActive.Object.SetActive(isShown);
        grid.Reposition();
        if (isShown && !hasSendEvent)
            QVAnalyticsHelper.FridayActiveInfo("show_icon");
        hasSendEvent |= isShown;
    }

    public void OnClickBtn()
    {
        if (!IsOpen() || State == UtilState.Close)
            return;
        UIManager.Instance!.OpenUIPanel(State == UtilState.Notice ? UIPanel_FridayActiveNotice.Panel : UIPanel_FridayActive.Panel);
        QVAnalyticsHelper.FridayActiveInfo("show_panel");
    }

    public void ShowProgressInChooseLevel(UIPanel_ChooseLevel panel)
    {
        if (IsOnLevelMap() && !btn_fridayActive_chooseLevel.Exists())
            btn_fridayActive_chooseLevel = MakeButton(panel.Object.Find("Container/Front/RightTop")!);
        RefreshChooseLevelBtn();
    }

    /// <summary>Its button on the level map while the activity is open and running; new stars fly there too.</summary>
    public SceneObject? GetStarTargetInChooseLevel() => IsOnLevelMap() ? btn_fridayActive_chooseLevel.OrNone()?.Object : null;

    private bool IsOnLevelMap() => areBundlesLoaded && State == UtilState.Open && IsOpen();

    private FridayButton MakeButton(SceneObject parent)
    {
        var button = UIPoolManager.Instance!.Spawn(ButtonTemplate, parent)!.Get<FridayButton>()!;
        button.OnClick(OnClickBtn);
        button.Object.SetActive(false);
        return button;
    }

    private void RefreshChooseLevelBtn()
    {
        if (btn_fridayActive_chooseLevel.OrNone() is not { } button)
            return;
        button.Object.SetActive(IsOnLevelMap());
        button.ShowProgress(IsGetFinalReward() ? DoneText
            : CanCollect ? LocalizedText.Get("UI/Main/DailyTrade/Collect") : $"{GetCurrentLevelEarnStartNum()}/{GetCurrentLevelTotalStartNum()}", CanCollect);
    }
}
