namespace Zuvivi.Creatures;

/// <summary>The kinds of creatures.</summary>
public enum MonsterTypeID
{
    NONE = 0,
    RANDOM = 1,
    Normal = 2,
    Harvester = 3,
    Builder = 4,
    Zoomer = 5,
    Defender = 6,
    Worker = 7,
    Trophy = 8,
    Miner = 9,
    Attacker = 10,
    Matcher = 11,
    Bomber = 12,
    Alchemist = 13,
    Healer = 14,
    TreasureHunter = 15,
}
