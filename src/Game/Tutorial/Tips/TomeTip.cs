namespace Zuvivi.Tutorial;

/// <summary>A short paged dialog in which an elf explains something: one block of rows of the table "Dialogs".</summary>
public sealed partial class TomeTip
{
    private const int BuildShopDelayMs = 300;

    private int pageIndex;
    private int firstPage;
    private (MatchObjectDefinition? About, bool IsRequested) waiting;
    private Action? opened;

    public string ID { get; init; } = "UNSET";

    /// <summary>Stands for the tip in compact saves.</summary>
    public int Code { get; init; }

    public string m_showInWorldMapAfterLevel { get; init; } = "";
    public string m_cinematicsID { get; init; } = "";

    /// <summary>Reading it wins the level.</summary>
    public bool AutoWin { get; init; }

    public bool OnlyOnce { get; init; }

    /// <summary>Its item on the board blocks all other input until it is read.</summary>
    public bool LockInput { get; init; }

    public bool DeleteOnDone { get; init; }
    public bool ForceEvenIfTutorialIsOff { get; init; }

    /// <summary>Where on the board the things lie that it speaks of, if it names none.</summary>
    public Bounds? Place { get; set; }

    /// <summary>It shows whatever the gates say, until it is read.</summary>
    public bool IsGuideControlTip { get; private set; }

    public bool DialogComplete { get; private set; }
    public List<TomeTipStep> Steps { get; } = [];
    public TomeTipStep CurrentStep => Steps[pageIndex];
    public int NumPages => Steps.Count;
    public bool HasMultiplePages => NumPages > 1;
    public bool OnLastPage => pageIndex == NumPages - 1;

    /// <summary>It was read to its end at least once.</summary>
    public bool WasViewed => TipsShownBefore.Contains(ID);

    /// <summary>A page without a header keeps the one before.</summary>
    public string m_locKey_header =>
        Steps[Math.Max(Steps.FindLastIndex(pageIndex, static page => page.m_locKey_header.Length > 0), 0)].m_locKey_header;

    /// <summary>The last page of the tip on sleepers offers the build shop, where that is open.</summary>
    public bool OffersBuildShop => Game.InAHomeArea && ID == nameof(GameTipTypeID.Tip_ManySleep) && HasMultiplePages && OnLastPage;

    public bool IsCanShow => IsGuideControlTip || !(OnlyOnce && WasViewed) && !AnyTutorialShowing;

    /// <summary>The settings let it show by itself.</summary>
    public bool IsWanted => IsGuideControlTip || !UI_TutorManager.Instance.IsSwitchedOff && (Game.TutorialOn || ForceEvenIfTutorialIsOff);

    /// <summary>Opens the shared window. While a panel or a lesson is in the way it returns false and opens later.</summary>
    /// <param name="definition">The item to show in place of the page's own.</param>
    /// <param name="tipItem">The item on the board that the player clicked for it.</param>
    /// <param name="opened">What follows the text: it runs when that opens, now or later, and again if it was put off unread.</param>
    public bool Show(
        MatchObjectDefinition? definition = null,
        Component_TomeTipObj? tipItem = null,
        bool requestedByPlayer = false,
        Action? opened = null
    )
    {
        if (!IsWanted && !requestedByPlayer || !IsCanShow)
            return false;
        this.opened = opened ?? this.opened;
        bool isHandBusy =
            tipItem is null && !requestedByPlayer && (CameraManager.IsAway || !InputManager.IsHandFreeFor(InputManager.SecondsUntilTip));
        if (
            !IsGuideControlTip
            && (
                UIManager.HasUI
                || Game.CurrentLevel is { State: LevelStateID.Complete }
                || UI_TutorManager.Instance.IsTutoring()
                || isHandBusy
            )
        )
        {
            if (tipItem is null)
            {
                waiting = (definition, requestedByPlayer);
                UIManager.ShowTip(ShowAgain);
            }
            return false;
        }
        ResetCurrentStep();
        My.TipItem = tipItem;
        if (Game.InLevelOrHome)
            CommonUISystem.Instance?.GetOrCreateTipWindow().Open(this, definition);
        AudioManager.Play(AudioManager.SFX_OpenTomeTip);
        SendFunnelEvent();
        this.opened?.Invoke();
        return true;
    }

    public void ResetCurrentStep() => (pageIndex, firstPage, DialogComplete, My.TipItem) = (firstPage, 0, false, null);

    /// <summary>It will open on this page next time, or on the one after it.</summary>
    public void Leave(bool isPageRead) => firstPage = isPageRead && !OnLastPage ? pageIndex + 1 : pageIndex;

    /// <summary>Turns the page, or finishes the tip on its last one.</summary>
    public void Advance()
    {
        if (!OnLastPage)
        {
            pageIndex++;
        }
        else
        {
            Complete();
            if (AutoWin)
                Game.CurrentLevel?.SetState(LevelStateID.Complete);
            IsGuideControlTip = false;
        }
        PageTurned();
    }

    public void GoBackOnePage()
    {
        if (pageIndex == 0)
            return;
        pageIndex--;
        PageTurned();
    }

    public void JumpToShop_Build()
    {
        Complete();
        HideShowingTmomTip();
        UIManager.TryShowTipActionWithoutUI(canChangeScene: false, static () =>
            DelayInvoke.DelayDo(static () => UberShopSystem.OpenUberShop(Component_UberShop.BuildTab), BuildShopDelayMs / 1000f)
        );
    }

    /// <summary>The window has closed on the finished tip.</summary>
    public void TomeTipFinishedShowing()
    {
        if (ID == nameof(GameTipTypeID.Tip_DoubleTap) && Game.InAwayLevel && Game.CurrentLevel?.ID == "Level_1_3")
            _ = (DrawnObject.GetDefObject("Dreamflower_4") ?? [])
                .Concat(DrawnObject.GetDefObject("Dreamflower_3") ?? [])
                .Any(static flower => flower.Exists() && flower.TryAddDoubleTapArrow());
        if (
            Game.InAnEventArea
            && HalloweenEventManager.Instance.IsRunning()
            && ID.StartsWith("Tip_Event_Halloween_Guide", StringComparison.Ordinal)
        )
        {
            var callback = finishCallback;
            finishCallback = null;
            callback?.Invoke();
        }
    }

    public void ClearProgress() => TipsShownBefore.Remove(ID);

    // One method for all that wait, so that a tip which is due again and again waits once.
    private void ShowAgain() => Show(waiting.About, null, waiting.IsRequested);

    private void Complete()
    {
        (DialogComplete, opened) = (true, null);
        Game.CurrentLevel?.TomeTipFinishedShowing();
        if (!WasViewed)
        {
            TipsShownBefore.Add(ID);
            QVSaveLoad.SaveTutorial(GetSaveDataObject());
        }
        if (My.TipItem.OrNone() is not { } item)
            return;
        item.UpdateQuestionMarkAndEffectsState();
        item.CompletedTheTip();
    }

    private void PageTurned()
    {
        SendFunnelEvent();
        AudioManager.Play(AudioManager.SFX_Bundle_PageFlipSound?.FirstOrDefault());
    }

    private void SendFunnelEvent() =>
        QVAnalyticsHelper.SendTutorialEvent(Game.InLevelOrHome ? Game.CurrentLevel?.ID ?? "" : "World Map", ID, CurrentStep.PageNumber);
}
