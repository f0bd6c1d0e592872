using static Zuvivi.Items.MatchStateID;

namespace Zuvivi.Items;

// The shrinking death of an item.
public partial class DrawnObject
{
    /// <summary>Lets the item shrink and die. False when its state doesn't allow that.</summary>
    public bool TrySetToSetToDying(DeathReasonID reason, bool instakillOverride = false, float timeToShrinkAndDie = ShrinkSeconds)
    {
        if (IsTaken)
            return false;
        SetMatchState(Dying);
        m_deathReason = reason;
        if (s_dropTargetMostRecentTarget == this)
            HideDropTargetHighlightAndInfo();
        m_instakillOverride |= instakillOverride;
        if (instakillOverride || Definition is { InstaDeathOnDie: true })
            return true;
        (m_deathTimer ??= new Timer(timeToShrinkAndDie)).Set(timeToShrinkAndDie);
        ObjectAnim.PlayDieFromTimeout(this);
        return true;
    }

    public bool CanLoseLifetimeRightNow() =>
        _matchState is not (BeingCarried or Matching or FlyingToUI or Dying or Death or Icon or Keyhole or DrawOnly) && !Dead && !InFog
        && (!Game.InAnEventArea_Type2_ScorePuzzle || Definition is { IsUIKindOfObject: true });

    public bool CanDieFromTimeoutRightNow() => !IsTaken;
}
