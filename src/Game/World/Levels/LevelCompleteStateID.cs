namespace Zuvivi.Worlds;

/// <summary>Steps of a win.</summary>
public enum LevelCompleteStateID
{
    NONE = 0,
    PauseBeforeHealDeadLand = 1,
    HealDeadLand = 2,
    BringDeadThingsToLife = 3,
    CreateLifeOnEmptyTiles = 4,
    UnSummon = 5,
    LevelWinBanner = 6,
    PauseBeforeLevelStatsScreen = 7,
    StarTally = 8,
    TimeTally = 9,
    PointsTally = 10,
    BringHomeMenu = 11,
    ReturnToWorldMap = 12,
}
