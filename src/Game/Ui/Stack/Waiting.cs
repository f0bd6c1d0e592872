namespace Zuvivi.Ui;

/// <summary>What something that the player didn't ask for waits for, once no panel and no lesson is showing. All but notices come one after the other.</summary>
public enum Waiting
{
    /// <summary>It takes no input, and only lets a drag end.</summary>
    Notice,

    /// <summary>The hand has rested for a moment.</summary>
    Text,

    /// <summary>The board is left alone. For what has nothing to do with calendars, events and offers.</summary>
    Undated,

    /// <summary>The board is left alone, and the date is beyond doubt.</summary>
    Dated,
}
