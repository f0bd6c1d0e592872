namespace Zuvivi.Seasonal;

/// <summary>Where the player must be for an action to count.</summary>
public enum TaskScene
{
    /// <summary>Anywhere.</summary>
    None = 0,
    Home = 1,
    Event = 2,
}
