using static Zuvivi.Items.MatchStateID;

namespace Zuvivi.Items;

// What the player's tap sets off.
public partial class DrawnObject
{
    private const int SecondsToSendAfter = 3;

    private TimeStamp? m_tapToSendZuviviTimeStamp;
    private int tutorNeedTapCount = 1;
    private int m_lastHarvestTapChargeTotalForShrink;
    public Sound? OnTapAudioOverride;

    [Authored(Optional = true)]
    public SceneObject? tap_Harvest { get; private set; }

    public Action? tutorTapAction { get; private set; }

    public Action? tutorDoubleTapAction { get; private set; }

    public TapsLeft_Visualizer? m_tapVisualizer { get; private set; }

    public int m_tapsLeft
    {
        get => Taps.Left;
        set => Taps.Left = value;
    }

    public DateTime _nextTapRechargeTime
    {
        get => Taps.NextForWonder;
        set => Taps.NextForWonder = value;
    }

    public bool HasTapsAvailable => m_tapsLeft > 0 || Definition is { InfiniteTaps: true };

    private bool AsksForConfirmation => Definition is { ConfirmOnTap: true } && Game.TapConfirmSettingOn;

    public virtual void Tapped()
    {
        if (!InTappableState || _matchState == Matching)
            return;
        if (Game.InAnEventArea_Type2_ScorePuzzle && GetTemplateName != "ScorePuzzle_Generator" && m_metaCell?.Anchor is { IsSticky: true })
            return;
        if (AsksForConfirmation)
            ShowConfirmationPopup();
        else
            ConfirmedTap();
    }

    /// <summary>A second tap right after the first sends a creature to the item, if there is nothing else that it does.</summary>
    public virtual void DoubleTapped()
    {
        if (!AsksForConfirmation)
        {
            TriggerTapBehavior();
            if (m_tapToSendZuviviTimeStamp is null || TimeStamp.GetElapsedSecondsSince(m_tapToSendZuviviTimeStamp) >= SecondsToSendAfter)
                Monster.TrySendZuviviToInteractWithTarget_FromDoubleTap(this);
            GuidePlayManager.PlayAction("DoubleTap", this);
            if (this is Monster monster)
                monster.doubleTapOrSwoopFlag = true;
        }
        if (!Game.InAHomeArea)
            return;
        if (tutorDoubleTapAction is { } action)
        {
            tutorDoubleTapAction = null;
            action();
        }
        else
        {
            TryGoOnWithTap();
        }
    }

    public void ConfirmedTap()
    {
        TriggerTapBehavior();
        if (Definition is { ZuviviBreakable: true } && AvailableForGeneralUse())
            Monster.TrySendAttackerToTarget(this);
    }

    public void ShowConfirmationPopup()
    {
        if (Board.InWorldUIRoot is not { } root || Globals.CreateFromTemplate("WorldUI_Confirmation", root) is not { } popup)
            return;
        popup.LocalScale = Component_ProgressMeter.ReadableScale;
        popup.Position = new Vector3(X, Globals.GetTotalBounds(Object).Max.Y, 0);
        if (popup.GetBelow<Component_ConfirmButton>() is { } button)
            button.forObject = this;
        Tween.PunchScale(popup, "PunchConfirmPopup", 1, 0.00025f);
    }

    public void TriggerTapBehavior()
    {
        // An item that is merging counts as an input already, and must not give tap loot as well. One whose group waits for it merges instead.
        if (_matchState is Matching or ReservedForMatch)
            return;
        if (EnoughMatchPartners())
        {
            LetGo();
            return;
        }
        bool isBlocked = LessonPresses.Keeps(this);
        TryRemoveTapArrow();
        UpdateEverTapped();
        if (!isBlocked && Definition is { TapBehavior: { } behavior })
        {
            bool hadTaps = HasTapsAvailable;
            behavior.ActivateTapBehavior(this);
            if (hadTaps)
                m_tapToSendZuviviTimeStamp = TimeStamp.Current;
        }
        GuidePlayManager.PlayAction("Tap", this);
        if (!Game.InAHomeArea || Definition is null)
            return;
        tutorNeedTapCount--;
        if (tutorNeedTapCount <= 0 && tutorTapAction is { } action)
        {
            tutorTapAction = null;
            action();
            return;
        }
        TryGoOnWithTap();
    }

    /// <summary>Kinds that were tapped once need no arrow any more.</summary>
    public void UpdateEverTapped()
    {
        if (Definition is not { ShowTapArrowBeforeFirstTap: true, EverTapped: false } definition)
            return;
        definition.EverTapped = true;
        MatchObjectDefinition.TapArrow_EverTappedList.TryAdd(definition.TemplateName);
    }

    public void TryReplenishTap(int count)
    {
        if (!Taps.TryAdd(count))
            return;
        m_tapVisualizer.OrNone()?.TapAmountChanged();
        TryAddTapArrow(showEvenIfItemTypeHadArrowBefore: false);
        RefreshShrinkScaleFromTapOrHarvest();
    }

    public void TryRechargeTap() => Taps.BeginWait();

    /// <summary>Some items become smaller as they are used up, down to half their size.</summary>
    public void RefreshShrinkScaleFromTapOrHarvest()
    {
        if (_matchState is BeingCarried or Icon or DrawOnly || Definition is not { } definition)
            return;
        bool withHarvest = definition.ShrinkWithHarvest;
        bool withTaps = definition.TapBehavior is { ShrinkOnTap: true };
        if (!withHarvest && !withTaps)
            return;
        if (Harvests.Full == 0 && Taps.Full == 0)
        {
            GuiManager.ErrorMessage(
                $"Requesting RefreshShrink due to harvest or tap, but {this} has no starting number of taps or harvest charges recorded."
            );
            return;
        }
        int left = 0;
        int total = 0;
        if (withHarvest && Harvests.Full > 0)
            (left, total) = (Harvests.Left, Harvests.Full);
        if (withTaps && Taps.Full > 0)
            (left, total) = (left + Taps.Left, total + Taps.Full);
        if (total == 0 || left == m_lastHarvestTapChargeTotalForShrink)
            return;
        m_lastHarvestTapChargeTotalForShrink = left;
        float factor = k_MIN_SHRINK_SCALE_FROM_TAP_AND_HARVEST * (1 + (float)left / total);
        m_restingScale = m_originalScale * new Vector3(factor, factor, 1);
        Tween.EaseBackToOriginalScale(this);
    }

    public void SetTutorTapAction(Action? action, int needTapCount) => (tutorTapAction, tutorNeedTapCount) = (action, needTapCount);

    public void SetTutorDoubleTapAction(Action? action) => tutorDoubleTapAction = action;

    // A quick hand may be there before the lesson has lit the item.
    private void TryGoOnWithTap()
    {
        if (UI_TutorManager.Instance.BoardStep?.WaitsForTapOn(this) == true)
            UI_TutorManager.Instance.GoNextTutor();
    }
}
