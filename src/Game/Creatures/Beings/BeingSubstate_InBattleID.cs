namespace Zuvivi.Creatures;

/// <summary>Steps of an attack.</summary>
public enum BeingSubstate_InBattleID
{
    NONE = 0,
    GetIntoPosition = 1,
    JustArrivedAtTarget = 2,
    Attacking = 3,
}
