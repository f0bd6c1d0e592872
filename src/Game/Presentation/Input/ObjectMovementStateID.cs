namespace Zuvivi.Presentation;

/// <summary>The state of the player's interaction with items.</summary>
public enum ObjectMovementStateID
{
    None = 0,
    ObjectSelected_MouseDown = 1,
    ObjectSelected_NoMouseDown = 2,
    ObjectSelected_ReclickMouseDownOnSameObject = 3,
    ObjectSelected_ReclickMouseDownOnNothingSelectable = 4,
    ObjectDragging = 8,
}
