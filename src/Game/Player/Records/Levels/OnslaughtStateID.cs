namespace Zuvivi.Player;

/// <summary>Where a level stands in its enemy waves.</summary>
public enum OnslaughtStateID
{
    NoOnslaughts = 0,
    BetweenWaves = 1,
    Wave = 2,
}
