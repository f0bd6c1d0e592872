namespace Zuvivi.Creatures;

/// <summary>Steps of walking to an item and using it.</summary>
public enum BeingSubState_UseObjectStateID
{
    NONE = 0,
    EnRoute = 1,
    JustArrivedAtObject = 2,
    StartUsingObject = 3,
    UsingObject = 4,
}
