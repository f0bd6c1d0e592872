/*
 * Declares how an item takes taps, locks, tap arrows and tutorial actions, and how it may start to
 * die.
 */
using System.Collections;

namespace Zuvivi.Items;

public partial class DrawnObject
{
    /// <summary>
    /// Virtual like DoubleTapped, so a call through a DrawnObject reference reaches a subclass's
    /// override.
    /// </summary>
    [Pending] public virtual void Tapped() { }
    [Pending] public virtual void DoubleTapped() { }
    [Pending] public void ConfirmedTap() { }
    [Pending] public void ShowConfirmationPopup() { }
    [Pending] public void TriggerTapBehavior() { }
    [Pending] public void UpdateEverTapped() { }
    [Pending] public void TapPaymentConfirmed() { }
    [Pending] public void TryAddLock() { }
    [Pending] public void TryRemoveLock(bool playUnlockVFXandAudio) { }
    [Pending] public bool IsLockedStarterBundleObject() => false;
    [Pending] public bool IsLockedTimedBundleChest() => false;
    [Pending] public bool IsTimeChest() => false;
    [Pending] public void TryAddTapArrow(bool showEvenIfItemTypeHadArrowBefore) { }
    [Pending] public void ForceAddTapArrow() { }
    [Pending] public void TryRemoveTapArrow() { }
    [Pending] public bool TryAddDoubleTapArrow() => false;
    [Pending] public void TryReplenishTap(int count) { }
    [Pending] public void TryRechargeTap() { }
    /// <summary>
    /// SetUp calls this after the in-level data is set. By then BeginLifeAs has begun the taps and
    /// harvests of an item that was not loaded from a save.
    /// </summary>
    [Pending] public void RefreshShrinkScaleFromTapOrHarvest() { }
    [Pending] public bool CanLoseLifetimeRightNow() => false;
    [Pending] public bool CanDieFromTimeoutRightNow() => false;
    [Pending] public bool TrySetToSetToDying(DeathReasonID reason, bool instakillOverride = false, float timeToShrinkAndDie = 0.5f) => false;
    [Pending] public void SetTutorTapAction(Action? action, int needTapCount) { }
    [Pending] public void SetTutorDoubleTapAction(Action? action) { }
    /// <summary>
    /// The enumerator is empty: its first MoveNext returns false, so a routine that runs it ends
    /// without a step.
    /// </summary>
    [Pending] public IEnumerator CheckZuviviBookTutor() => Enumerable.Empty<object>().GetEnumerator();
}
