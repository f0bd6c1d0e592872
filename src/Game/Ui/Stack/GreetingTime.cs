namespace Zuvivi.Ui;

/// <summary>When a panel may open by itself at home.</summary>
public enum GreetingTime
{
    /// <summary>The game has started, and the player has neither played yet nor been in a level.</summary>
    Start,

    /// <summary>The player has started the game or come home, and hasn't played there yet.</summary>
    Arrival,

    /// <summary>As soon as the hand has rested.</summary>
    Anytime,
}
