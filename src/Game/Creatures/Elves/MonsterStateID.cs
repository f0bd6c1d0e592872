namespace Zuvivi.Creatures;

/// <summary>What a creature is doing.</summary>
public enum MonsterStateID
{
    Idle = 0,
    Attack = 1,
    Harvest = 2,
    Build = 3,
    WorkOn = 4,
    DropItem = 5,
    Wander = 6,
    Sleep = 7,
    Relax = 8,
}
