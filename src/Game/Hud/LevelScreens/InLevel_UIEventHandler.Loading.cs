using System.Collections;

namespace Zuvivi.Hud;

// Sets up the HUD and background once a level or the home has loaded.
public sealed partial class InLevel_UIEventHandler
{
    private const string HealBar = "WorldUI_Slider_HealLand";
    private const int HomeBars = 7;
    private const int LevelBars = 3;
    private const string MergeTip = "Script/Tips_MermaidStatue";

    private Action? startPlay;

    // Waits for a tip to be read before it opens.
    private ModalDialogDefinition? _waitingForTutorialComplete;
    private bool _isChallengeLevel;

    /// <summary>For a level with a background picture; the sea needs none.</summary>
    [Authored(Optional = true)]
    public SpriteRenderer? backgroundRenderer { get; set; }

    /// <summary>The background that the level began with.</summary>
    public Sprite? _originalBackgroundSprite { get; private set; }

    /// <summary>A tip has been read.</summary>
    public static void OnTomeTipFinish()
    {
        if (Instance is not { _waitingForTutorialComplete: { } waiting } handler)
            return;
        handler._waitingForTutorialComplete = null;
        UIManager.Show(waiting);
    }

    public void CurrentLevelReady()
    {
        try
        {
            NorvikSdkListener.Instance?.CompletedLoadPayData();
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp("CompletedLoadPayData error!" + e);
        }
        if (
            Game.CurrentLevel is not { Data: { } level } current
            || CommonUISystem.Instance is not { } hud
            || hud.mainPanel.OrNone() is not { } panel
        )
            return;
        try
        {
            OpenOffer.GiveUnchosen(current);
            hud.ResetMainPanel_ForLevelOrHome(level);
            LifeCycleMgr.Instance.OnLevelReady();
            PremiumShopSystem.Instance.RefreshShowMainPanelTip();
            if (level.IsAHomeArea && ShouldAutoShowCampProfileUI)
                UIManager.Show(ModalDialogDefinition.Create("UIPanel_EditProfile"), UILayer.Popup);
            _originalBackgroundSprite = backgroundRenderer.OrNone()?.Sprite;
            Greet(level);
            if (panel.Obj_ZuviviBookButton is { Active: true })
                ZuviviBookPip.ForceUpdatePIPCount();
            ForceUpdateHomeStarTally(playFeedback: false, forceReset: false);
            UpdateMissionProgress(0);
            _isChallengeLevel = level.IsChallenge;
            // A level that was won before the game closed only passes through on its way home.
            if (current.ReloadIntoLevelAllowed && _isChallengeLevel)
                OpenChallenge(level);
            else if (current.ReloadIntoLevelAllowed)
                OpenUntimedLevel();
            SetUpLand(level);
            SetUpNewPlayer(hud, panel, level);
            panel.WinTargetContainer.TrySetActive(level is { HasWinCondition: true, IsAHomeArea: false, IsEventLevel: false });
            panel.MapleLeafBtn.CheckStatus();
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "CurrentLevelReady error!");
        }
    }

    private static bool ShouldAutoShowCampProfileUI =>
        QVServices.GetGameBackendService.IsAvailable
        && TomeTip.EverViewed("SD_CampWelcome")
        && IsFriendModeRequirementMet
        && QVNakamaFriendService.Instance is { IsSocialModuleEnabled: true } friends
        && !friends.HasCampProfileBeenSet();

    // Players write the names of their camps, so they may hold what looks like markup.
    private static void Greet(LevelData level)
    {
        var friends = QVNakamaFriendService.Instance;
        if (Game.InHomeCampArea && friends.IsSocialModuleEnabled && friends.HasCampProfileBeenSet() && friends.GetMyUserModel() is { } me)
            ShowBanner(TextMarkup.Escape(CampNames.AtHome(me.CampName)));
        else if (Game.InAHomeArea)
            ShowBanner(level.LevelBanner);
    }

    private void OpenChallenge(LevelData level)
    {
        ChallengeLevelController.Instance!.Init(level.GetChallengeTimeLimit(level.TimesWon));
        UIManager.Show(new ModalDialogDefinition_ChallengeIntro(level, () =>
            {
                var countdown = new ModalDialogDefinition_ChallengeCountDown(level.DisplayStars + 1);
                if (Game.CurrentLevel?.ShowLevelStartTipAndStartMusic() == true)
                    _waitingForTutorialComplete = countdown;
                else
                    UIManager.Show(countdown);
            }));
        ChallengeLevelController.SendFunnelStep("start");
    }

    private void OpenUntimedLevel()
    {
        ChallengeLevelController.Instance!.Deactivate();
        UIPanel_MainPanel.ShowDetailPanel(startPlay ??= static () => Game.CurrentLevel?.ShowLevelStartTipAndStartMusic());
        ResumeReachedGoals();
    }

    private void SetUpLand(LevelData level)
    {
        if (level.IsEventLevel_Type2_ScorePuzzle)
            Session.Log.Error("Competition events are deprecated!");
        if (Board.InWorldUIRoot is { } root && TemplateDB.GetTemplate(HealBar) is { } bar)
            progressBarPool = new ObjectPool(root, bar, level.IsAHomeArea ? HomeBars : LevelBars);
        HomeAreaDecoration.TrySetActive(level.IsAHomeArea);
        CampLevelBG.TrySetActive(level.IsAHomeArea);
        LevelBgTF.TrySetActive(!level.IsAHomeArea);
        if (level.IsAHomeArea && HomeAreaDecoration.OrNone() is { } decoration)
            MapElementsManager.Instance.LoadHomeLandTemplate(decoration);
    }

    private void SetUpNewPlayer(CommonUISystem hud, UIPanel_MainPanel panel, LevelData level)
    {
        panel.Headline_threeCombineTF.TrySetActive(false);
        StartRoutine(WaitSecondsLoadHeadLine(hud));
        if (level is { IsLevelStart1: true, EverCompleted: false })
            panel.ObjectInfoBar.TrySetActive(false);
    }

    private static IEnumerator WaitSecondsLoadHeadLine(CommonUISystem hud)
    {
        while (Game.CurrentLevel is null)
            yield return null;
        yield return Wait.Seconds(0.2f);
        RestoreUtils.GameLogin();
        yield return Wait.Seconds(0.2f);
        if (Game.CurrentLevel?.Data is not { LevelID: not Level.LevelHomeID } level || !hud.Exists())
            yield break;
        if (level is { IsAHomeArea: false, LevelIndex: >= 1 and <= 3 })
            hud.CreateOrRefreshTipHeadLine(MergeTip);
        if (level.TimesWon + level.TimesLost > 0)
            yield break;
        int step = level.LevelID switch
        {
            "Level_1_1" => 21,
            "Level_1_2" => 22,
            "Level_1_3" => 23,
            _ => 0,
        };
        if (step > 0)
            GuidePlayManager.SetStep(step);
    }
}
