/*
 * Answers what an item is doing by comparing _matchState at each read. Nothing is cached, so a
 * change of state counts from the next read on.
 */
namespace Zuvivi.Items;

public partial class DrawnObject
{
    [Pending] public void Update_FirstIdle() { }
    [Pending] public void Update_SwoopToCell() { }
    [Pending] public void Update_SwoopToOffGridLocation() { }
    [Pending] public void Update_FlyingToUI() { }
    [Pending] public void Update_FlyingToWorld() { }
    [Pending] public void UpdateDying() { }
    [Pending] public void UpdateExchangeLootMeter() { }
    [Pending] public void UpdateLifetimeAndTimers() { }
    [Pending] public bool HasActiveTimers() => false;
    [Pending] public void TriggerDeathLootTableAndKillMe() { }
    [Pending] public bool Idle => _matchState == MatchStateID.Idle;
    /// <summary>
    /// Covers two states, so an item that has reached Death still counts as dying. SetUp is
    /// narrower: it stops for Death but goes on for Dying.
    /// </summary>
    [Pending] public bool IsDying => _matchState is MatchStateID.Dying or MatchStateID.Death;
    [Pending] public bool IsFlyingToUI => _matchState == MatchStateID.FlyingToUI;
    [Pending] public bool IsFlyingToWorld => _matchState == MatchStateID.FlyingToWorld;
    [Pending] public bool InTappableState => false;
    [Pending] public bool IsInASelectableState(bool checkTutorial) => false;
    [Pending] public bool IsInADraggableState() => false;
    [Pending] public bool IsInASellableState(bool ignoreSellable) => false;
    [Pending] public bool IsInAKillableState => false;
    [Pending] public bool BeingIsAttackable => false;
    [Pending] public bool CanSpawnObjectsRightNow => false;
    [Pending] public bool ShouldCheckForSpriteFlip => false;
    /// <summary>
    /// Follows Idle exactly: an item in SwoopingToCell gives false until its state becomes Idle.
    /// </summary>
    [Pending] public bool Dragging_CanBeMovedMOM => Idle;
}
