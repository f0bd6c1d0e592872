using static Zuvivi.Items.MatchStateID;

namespace Zuvivi.Items;

// Taps: what the player's touch sets off, and how taps run out and come back.
public partial class DrawnObject
{
    private const int SecondsToSendAfter = 3;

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
        if (m_tapsLeft >= m_startingTaps)
            return;
        m_tapsLeft = (int)Math.Min((long)m_tapsLeft + count, m_startingTaps);
        m_tapVisualizer.OrNone()?.TapAmountChanged();
        TryAddTapArrow(showEvenIfItemTypeHadArrowBefore: false);
        RefreshShrinkScaleFromTapOrHarvest();
    }

    /// <summary>A wonder that was full starts to count when it is tapped.</summary>
    public void TryRechargeTap()
    {
        if (Definition?.TapBehavior is not { RechargesTaps: true } taps || !HasCategory(CategoryID.Dezaror))
            return;
        var now = Since.Now;
        if (_nextTapRechargeTime > now.AddYears(1) || _nextTapRechargeTime < now)
            _nextTapRechargeTime = now.AddSeconds(taps.RechargeTapEveryNSeconds);
    }

    /// <summary>Some items become smaller as they are used up, down to half their size.</summary>
    public void RefreshShrinkScaleFromTapOrHarvest()
    {
        if (_matchState is BeingCarried or Icon or DrawOnly || Definition is not { } definition)
            return;
        bool withHarvest = definition.ShrinkWithHarvest, withTaps = definition.TapBehavior is { ShrinkOnTap: true };
        if (!withHarvest && !withTaps)
            return;
        if (m_startingHarvestCharges == 0 && m_startingTaps == 0)
        {
            GuiManager.ErrorMessage($"Requesting RefreshShrink due to harvest or tap, but {this} has no starting number of taps or harvest charges recorded.");
            return;
        }
        int left = 0, total = 0;
        if (withHarvest && m_startingHarvestCharges > 0)
            (left, total) = (m_harvestChargesLeft, m_startingHarvestCharges);
        if (withTaps && m_startingTaps > 0)
            (left, total) = (left + m_tapsLeft, total + m_startingTaps);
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
