namespace Zuvivi.Presentation;

/// <summary>The state of the player's interaction with items.</summary>
public enum ObjectMovementStateID
{
    None = 0,
    ObjectSelected_MouseDown = 1,
    ObjectSelected_NoMouseDown = 2,
    ObjectSelected_ReclickMouseDownOnSameObject = 3,
    ObjectSelected_ReclickMouseDownOnNothingSelectable = 4,
    ObjectSelected_ReclickMouseDownOnNewSelectableObject = 5,
    MonsterSelected_ReclickMouseDownOnNonMonster = 6,
    ObjectSwapTriggered_MouseStillDown = 7,
    ObjectDragging = 8,
}
