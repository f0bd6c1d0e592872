namespace Zuvivi.Creatures;

/// <summary>Whether a creature chose its action itself or was ordered.</summary>
public enum AutonomyLevelID
{
    Autonomous = 0,
    UserDirected = 1,
}
