namespace Zuvivi.Presentation;

/// <summary>Who a press is for.</summary>
public enum PressOwner
{
    /// <summary>A control, or a window that opens, closes or lies over everything.</summary>
    Interface,

    /// <summary>What covers the game for a moment, see <see cref="IPressCover"/>.</summary>
    Text,

    /// <summary>An item that can be dragged.</summary>
    Board,

    /// <summary>A drag moves the view. The board still takes a click.</summary>
    View,
}

/// <summary>One press, from the frame in which the hand goes down to the one in which it lets go.</summary>
public sealed class Press
{
    // A hand on its way takes longer to stop than the eye to notice something.
    internal const double SecondsToNotice = 0.5;
    private const double SecondsToStop = 1;

    public required InputButton Button { get; init; }

    /// <summary>Where the hand went down, in pixels.</summary>
    public required Vector2 From { get; init; }

    /// <summary>When it went down, in unscaled time.</summary>
    public required double At { get; init; }

    /// <summary>The first half of the double click that this one completes.</summary>
    public required Press? FirstClick { get; init; }

    /// <summary>When the first of the clicks went down that have followed each other quickly there, up to this one.</summary>
    public required double ClickingSince { get; init; }

    /// <summary>The control that lay there below texts and masks.</summary>
    public SceneObject? Control
    {
        get => field.OrNone();
        internal set;
    }

    /// <summary>The window that lay there.</summary>
    internal PopupUIBase? Window { get; set; }

    /// <summary>The item that lay there.</summary>
    public DrawnObject? Item
    {
        get => field.OrNone();
        internal set;
    }

    /// <summary>The item that a drag from there takes. What flies by takes only clicks.</summary>
    public DrawnObject? DraggedItem
    {
        get => field.OrNone();
        internal set;
    }

    public PressOwner Owner { get; internal set; }

    public bool IsOnBoard => Owner is PressOwner.Board or PressOwner.View;

    /// <summary>False in the frame in which the hand lets go.</summary>
    public bool IsHeld { get; internal set; } = true;

    /// <summary>The hand has moved too far for a click.</summary>
    public bool IsDrag { get; internal set; }

    /// <summary>It began on an item, and a second finger has come.</summary>
    internal bool IsPinch { get; set; }

    /// <summary>When a click there last took an item away. What lay behind it or came out of it is there now.</summary>
    public double? ItemTakenAt { get; internal set; }

    /// <summary>The board hasn't begun with it yet.</summary>
    public bool IsNew { get; internal set; } = true;

    /// <summary>Nobody can have noticed what opened then.</summary>
    public bool IsBlindTo(double openedAt) => At - openedAt < SecondsToNotice;

    /// <summary>The hand was on its way when that opened.</summary>
    public bool WasUnderWayAt(double openedAt) => At - openedAt < SecondsToStop;
}
