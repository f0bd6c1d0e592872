namespace Zuvivi.Worlds;

/// <summary>How good a score is.</summary>
public enum WinStampTierID
{
    NONE = 0,
    Good = 1,
    Great = 2,
    Epic = 3,
}
