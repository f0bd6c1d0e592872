namespace Zuvivi.Tutorial;

/// <summary>Runs one of a fixed list of actions.</summary>
public sealed class UI_TutorDoAction : UI_TutorAtomBaseData
{
    private const int FreeEnergyTab = 2;

    private string actionInfo = "";
    private string paramValue1 = "";
    private float delayTimeDo;
    private float delayTimeNext;
    private int action;

    /// <summary>The values of "action" in the data.</summary>
    public enum ActionName
    {
        test,
        ChainReactionsForceOff,
        ChainReactionsForceOn,
        ChainReactionsReturn,
        PauseAllMonster,
        ResumeAllMonster,
        LockWorldCamera,
        RestoreWorldCamera,
        SwitchTabViewToCrimson,
        RunTutorLater,
        FinishTutor,
        OpenLimitlessWindow,
        CloseAllUI,
        CloseGoalInfoUI,
        OpenFreshEnergyPanel,
        UpdateMonsterHomeProgressLayer,
        ResetMonsterHomeProgressLayer,
        MergeRequiresOverlapForceOff,
        MergeRequiresOverlapReturn,
        PreferZuviviMerge5ForceOff,
        PreferZuviviMerge5Return,
        HighLightSoulEgg,
        HideBattlePassBtn,
        ShowBattlePassBtn,
        ShowFriendBtn,
        FoldBtn,
        MakeDailyTaskBtn = 40,
    }

    /// <summary>The progress meter over the first home with sleepers.</summary>
    internal static SceneObject? SleepersMeter =>
        Tools
            .GetDrawnObjectsByCategoryID(CategoryID.MonsterHouse, false, true)
            ?.Select(static house => house.Home.OrNone())
            .FirstOrDefault(static home => home is { Sleepers.Count: > 0 })
            ?.MeterObject;

    /// <summary>What the player has set, also while a lesson overrides it. Saves hold these values.</summary>
    public static (bool ChainReactions, bool RequiresOverlap, bool PrefersFive) PlayersMergeSettings =>
        Session.Of<SavedSwitches>() is var saved
            ? (
                saved.ChainReactions ?? Game.CampAllowChainReactions,
                saved.RequiresOverlap ?? Game.CampMergeRequiresOverlapToInitiate,
                saved.PrefersFive ?? Game.PreferZuviviMerge5
            )
            : default;

    private static UIPanel_MainPanel? MainPanel => CommonUISystem.Instance?.mainPanel.OrNone();

    /// <summary>A lesson that was aborted leaves no override behind.</summary>
    internal static void ReturnMergeSettings()
    {
        var saved = Session.Of<SavedSwitches>();
        (Game.CampAllowChainReactions, Game.CampMergeRequiresOverlapToInitiate, Game.PreferZuviviMerge5) = PlayersMergeSettings;
        saved.ChainReactions = saved.RequiresOverlap = saved.PrefersFive = null;
    }

    public override void OnBeginTutor(UI_TutorLayer layer, TutorAnimator? animator)
    {
        if (delayTimeDo < 0)
            Run();
        else
            DelayInvoke.DelayDo(Run, Math.Max(delayTimeDo, float.Epsilon));
        Manager.GoNextAfter(delayTimeDo + delayTimeNext);
    }

    public override void OnEndTutor(UI_TutorLayer layer) => Manager.SetCurrentTutorAnimObjState(false);

    public override void Check(ILessonNames names)
    {
        if (!Enum.IsDefined((ActionName)action))
            names.Fault($"no action has the number {action}");
        else if ((ActionName)action is ActionName.RunTutorLater or ActionName.FinishTutor)
            names.Lesson(paramValue1);
    }

    protected override void Map(StepFields fields)
    {
        fields.Map("actionInfo", ref actionInfo);
        fields.Map("delayTimeDo", ref delayTimeDo);
        fields.Map("action", ref action);
        fields.Map("delayTimeNext", ref delayTimeNext);
        fields.Map("paramValue1", ref paramValue1);
    }

    private void Run()
    {
        var saved = Session.Of<SavedSwitches>();
        switch ((ActionName)action)
        {
            case ActionName.test or ActionName.OpenLimitlessWindow or ActionName.ResetMonsterHomeProgressLayer:
                break;
            case ActionName.ChainReactionsForceOff or ActionName.ChainReactionsForceOn:
                (saved.ChainReactions, Game.CampAllowChainReactions) = (
                    Game.CampAllowChainReactions,
                    (ActionName)action == ActionName.ChainReactionsForceOn
                );
                break;
            case ActionName.ChainReactionsReturn:
                (Game.CampAllowChainReactions, saved.ChainReactions) = (PlayersMergeSettings.ChainReactions, null);
                break;
            case ActionName.PauseAllMonster or ActionName.ResumeAllMonster:
                Monster.PausedByGuide = (ActionName)action == ActionName.PauseAllMonster;
                break;
            case ActionName.LockWorldCamera:
                saved.CameraLock = CameraManager.Instance?.isLocked;
                SetCameraLock(true);
                break;
            case ActionName.RestoreWorldCamera:
                SetCameraLock(saved.CameraLock ?? CameraManager.Instance is { isLocked: true });
                saved.CameraLock = null;
                break;
            case ActionName.SwitchTabViewToCrimson:
                ElvesBookView.SwitchToBreed("Obj/Chain/Grass Zuvivis");
                break;
            case ActionName.RunTutorLater:
                if (Enum.TryParse(paramValue1, ignoreCase: true, out TutorStep next) && Enum.IsDefined(next))
                    Manager.RunTutorLater(next);
                break;
            case ActionName.FinishTutor:
                if (paramValue1.Length > 0)
                    Manager.UpdateTutorState(paramValue1, false);
                break;
            case ActionName.CloseAllUI:
                UIManager.Instance?.CloseAllUI(progressCB: true);
                break;
            case ActionName.CloseGoalInfoUI:
                InLevel_UIEventHandler.Instance?.HideGoalInfoPanel();
                break;
            case ActionName.OpenFreshEnergyPanel:
                if (FreshmanRewardSystem.Instance.IsFreshman)
                    UIManager.Show(new UIPanelData_DailyActivity(FreeEnergyTab));
                break;
            case ActionName.UpdateMonsterHomeProgressLayer:
                if (SleepersMeter?.GetOrAdd<ClipPanel>() is { } panel)
                    (panel.SortingLayer, panel.OrderInLayer, panel.Enabled, panel.Enabled) = (LessonStage.RaisedLayer, 1, false, true);
                break;
            case ActionName.MergeRequiresOverlapForceOff:
                (saved.RequiresOverlap, Game.CampMergeRequiresOverlapToInitiate) = (Game.CampMergeRequiresOverlapToInitiate, false);
                break;
            case ActionName.MergeRequiresOverlapReturn:
                (Game.CampMergeRequiresOverlapToInitiate, saved.RequiresOverlap) = (PlayersMergeSettings.RequiresOverlap, null);
                break;
            case ActionName.PreferZuviviMerge5ForceOff:
                (saved.PrefersFive, Game.PreferZuviviMerge5) = (Game.PreferZuviviMerge5, false);
                break;
            case ActionName.PreferZuviviMerge5Return:
                (Game.PreferZuviviMerge5, saved.PrefersFive) = (PlayersMergeSettings.PrefersFive, null);
                break;
            case ActionName.HighLightSoulEgg:
                Tools.GetDefAvailableObject("Element_SoulEgg_6", true, true)?.ForEach(LessonStage.Instance.Raise);
                break;
            case ActionName.HideBattlePassBtn:
                BattlePassSystem.Instance?.ShowOrHideSystem();
                MainPanel?.battlePassContainer.TrySetActive(false);
                break;
            case ActionName.ShowBattlePassBtn:
                HudButtons.Present("Btn_Season");
                BattlePassSystem.Instance?.ShowOrHideSystem();
                break;
            case ActionName.ShowFriendBtn:
                UIPanel_MainPanel.ShowOrHideFriendBtn();
                break;
            case ActionName.MakeDailyTaskBtn:
                DailyTaskMgr.Instance.MakeIcon();
                break;
            case ActionName.FoldBtn:
                MainPanel?.ForceSetFoldBtns(true);
                break;
            default:
                Session.Log.Error($"No lesson action has the number {action}.");
                break;
        }
    }

    private static void SetCameraLock(bool isLocked)
    {
        CameraManager.Instance?.isLocked = isLocked;
        InputManager.IsZoomDisabled = isLocked;
        if (!isLocked)
            MainPanel?.StopLockShake();
    }

    private sealed class SavedSwitches
    {
        public bool? ChainReactions;
        public bool? RequiresOverlap;
        public bool? PrefersFive;
        public bool? CameraLock;
    }
}
