namespace Zuvivi.Creatures;

/// <summary>Steps of working on a cell.</summary>
public enum BeingSubState_InteractWithCellID
{
    NONE = 0,
    EnRoute = 1,
    JustArrived = 2,
    Interacting = 3,
}
