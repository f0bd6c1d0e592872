namespace Zuvivi.Seasonal;

// Its buttons on the HUD and on the level map.
public sealed partial class FridayActiveManager
{
    [Names(ContentKind.Template)]
    private const string ButtonTemplate = "Btn_FridayActivity";

    private readonly HudIcon icon;
    private FridayButton? btn_fridayActive_chooseLevel;
    private bool areBundlesLoaded;
    private bool hasSendEvent;

    public FridayActiveManager() => icon = new HudIcon(ButtonTemplate, HudRow.Events, OnClickBtn);

    /// <summary>Shown instead of the progress once the rewards are collected.</summary>
    public static string DoneText =>
        LocalizedText
            .Get("Script/Competition_Dec_2017_End_Event_Title")
            .Replace("{0}", "", StringComparison.Ordinal)
            .Replace('！', '!')
            .Trim();

    private UtilState State => IsRunning() ? Registry.GetActivityState(ExtraActivityType.FridayActivity) : UtilState.Close;

    public void LoadBundles() =>
        areBundlesLoaded =
            areBundlesLoaded
            || AssetBundleService.Instance.LoadBundlesByAssets([
                ButtonTemplate,
                UIPanel_FridayActive.Panel,
                UIPanel_FridayActiveNotice.Panel,
                UIPanel_FridayActiveDesc.Panel,
            ]);

    /// <summary>Runs in every frame. The button is made at its first showing, so a closed activity loads no picture.</summary>
    public void ShowOrHideBtn()
    {
        if (!areBundlesLoaded)
            return;
        var state = Game.InAHomeArea ? State : UtilState.Close;
        if (icon.Show(state != UtilState.Close) is null)
            return;
        bool isNotice = state == UtilState.Notice;
        icon.CountDown(
            isNotice
                ? Registry.GetRemainTimeToStart(ExtraActivityType.FridayActivity)
                : Registry.GetRemainTimeToEnd(ExtraActivityType.FridayActivity),
            isNotice
        );
        icon.SetPip(!isNotice && CanCollect);
        if (!hasSendEvent)
            QVAnalyticsHelper.FridayActiveInfo("show_icon");
        hasSendEvent = true;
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
        {
            btn_fridayActive_chooseLevel = UIPoolManager
                .Instance!.Spawn(ButtonTemplate, panel.Object.Find("Container/Front/RightTop")!)!
                .Get<FridayButton>()!;
            btn_fridayActive_chooseLevel.OnClick(OnClickBtn);
        }
        RefreshChooseLevelBtn();
    }

    /// <summary>Its button on the level map while the activity is open and running; new stars fly there too.</summary>
    public SceneObject? GetStarTargetInChooseLevel() => IsOnLevelMap() ? btn_fridayActive_chooseLevel.OrNone()?.Object : null;

    private bool IsOnLevelMap() => areBundlesLoaded && State == UtilState.Open && IsOpen();

    private void RefreshChooseLevelBtn()
    {
        if (btn_fridayActive_chooseLevel.OrNone() is not { } button)
            return;
        button.Object.SetActive(IsOnLevelMap());
        button.ShowProgress(
            IsGetFinalReward() ? DoneText
                : CanCollect ? LocalizedText.Get("UI/Main/DailyTrade/Collect")
                : NumberText.Of($"{GetCurrentLevelEarnStartNum()}/{GetCurrentLevelTotalStartNum()}"),
            CanCollect
        );
    }
}
