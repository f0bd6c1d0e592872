using static Zuvivi.Items.MatchStateID;

namespace Zuvivi.Items;

// What may be done with an item right now.
public partial class DrawnObject
{
    public bool Idle => _matchState == MatchStateID.Idle;

    public bool Dragging_CanBeMovedMOM => Idle;

    public bool IsDying => _matchState is Dying or Death;

    public bool IsFlyingToUI => _matchState == FlyingToUI;

    public bool InTappableState => _matchState is not (BeingCarried or FlyingToUI or Dying or Death or Icon or DrawOnly);

    /// <summary>A dying item can still be killed.</summary>
    public bool IsInAKillableState => _matchState is not (BeingCarried or ReservedForMatch or Matching or Death or Icon or DrawOnly);

    public bool BeingIsAttackable => _matchState is MatchStateID.Idle or SwoopingToCell or SwoopingToOffGridLocation or PostSwoopStillSelected;

    public bool CanSpawnObjectsRightNow =>
        _matchState is not (BeingCarried or ReservedForMatch or (>= ReservedByEnemy and <= DrawOnly)) && !Dead && !InFog;

    public bool ShouldCheckForSpriteFlip => !IsTaken;

    // The item is being moved or merged, is dying, or is only an icon.
    internal bool IsTaken => _matchState is BeingCarried or ReservedForMatch or ReservedByEnemy or Matching or Dying or Death or Icon or Keyhole or DrawOnly;

    public virtual bool IsInASelectableState(bool checkTutorial)
    {
        if (_matchState is BeingCarried or ReservedForMatch or ReservedByEnemy or Matching or FlyingToUI or Dying or Death or Icon or DrawOnly
            || Definition is not { Selectable: true } || IsInside || InFog || Dead || Object.Get<Component_KeyObject>().Exists())
            return false;
        if (!checkTutorial || UI_TutorManager.Instance.IsTutoring() || !BoardLock.Instance.IsClosed)
            return true;
        // Between the first lessons only the sign of a fog area that can be opened takes a touch.
        return Object.Get<Component_FogArea>() is { m_fogGoal.isFull: true };
    }

    public bool IsInADraggableState() =>
        Definition is { Draggable: true } && IsInASelectableState(checkTutorial: true) && m_metaCell?.Anchor is not { IsSticky: true }
        && (!UI_TutorManager.Instance.HoldsBoard || UI_TutorManager.Instance.BoardStep?.LetsTake(this) == true);

    /// <param name="ignoreSellable">True to include unsellable items, which are only removed.</param>
    public bool IsInASellableState(bool ignoreSellable) =>
        _matchState is not (BeingCarried or ReservedForMatch or Matching or Dying or Death or Icon or DrawOnly)
        && this.Exists() && m_root.OrNone() is { Active: true } && !Game.InAnEventArea_Type2_ScorePuzzle
        && (ignoreSellable || IsStandIn || Definition?.GetIsSellable(Game.InAnEventArea) == true && !(Game.InAwayLevel && (CloudDungeon.IsKeyOrKeyPart(Definition) || CloudDungeon.CanWakeImmuneLand(Definition))));

    private bool IsStandIn => Definition?.TemplateName is { } name
        && (name.StartsWith("Temporary_Object_", StringComparison.Ordinal) || name.StartsWith("NeedDownLoad_", StringComparison.Ordinal));
}
