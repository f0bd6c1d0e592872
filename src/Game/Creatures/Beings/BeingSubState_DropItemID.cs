namespace Zuvivi.Creatures;

/// <summary>Steps of carrying an item away, and of wandering.</summary>
public enum BeingSubState_DropItemID
{
    NONE = 0,
    PausingToThink = 1,
    EnRoute = 2,
    JustArrived = 3,
}
