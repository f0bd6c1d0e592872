namespace Zuvivi.Worlds;

/// <summary>How a visit to a level ended, for analytics.</summary>
public enum EnumLevelEndStatus
{
    SUCCESS = 1,
    LOSE = 2,
    LEAVE = 3,
    CAMP = 4,
    RESTART = 5,
}
