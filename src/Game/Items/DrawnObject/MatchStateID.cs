/*
 * Tells the code that runs an item which behaviour applies: Flight.Step, for one, moves it only in
 * the two swooping and two flying states.
 */
namespace Zuvivi.Items;

/// <summary>What a board item is doing.</summary>
public enum MatchStateID
{
    Idle = 0,
    BeingCarried = 1,
    SwoopingToCell = 2,
    SwoopingToOffGridLocation = 3,
    PostSwoopStillSelected = 4,
    ReservedForMatch = 5,
    ReservedForMatchRecheck = 6,
    ReservedByEnemy = 7,
    Matching = 8,
    FlyingToUI = 9,
    Dying = 10,
    Death = 11,
    Icon = 12,
    Keyhole = 13,
    DrawOnly = 14,
    ExChange = 15,
    FlyingToWorld = 16,
    Sorting = 17,
    ForSaveData = 18,
}
