namespace Zuvivi.Tutorial;

/// <summary>When a lesson's turn has come, besides its own conditions.</summary>
public enum LessonMoment
{
    /// <summary>As soon as nothing else is going on.</summary>
    Quiet,

    /// <summary>When the level map has closed after a win. It comes alone.</summary>
    Homecoming,

    /// <summary>It presents a new button as soon as one may come.</summary>
    Button,

    /// <summary>It presents a new button, and keeps some minutes from the last lesson.</summary>
    News,

    // From here on somebody tells LessonOrder that it has come.

    /// <summary>The last elf has gone to bed.</summary>
    AllAsleep,

    /// <summary>A challenge shows its prize.</summary>
    Prize,

    /// <summary>The level map has opened.</summary>
    LevelMap,

    /// <summary>The menu shows what can be taken home from a won level.</summary>
    TakeHomeMenu,
}

/// <summary>What the board refuses until a lesson has come.</summary>
internal enum BoardHold
{
    None,

    /// <summary>All moves, as soon as the lesson before it is done.</summary>
    Moves,

    /// <summary>All presses, from the first lesson on.</summary>
    Presses,
}

/// <summary>When a lesson comes, and what goes with it.</summary>
/// <param name="After">The lesson that comes before it.</param>
internal sealed record LessonRow(TutorStep Step, TutorStep? After, Func<bool> IsDue)
{
    public string Name { get; } = Step.ToString();

    public LessonMoment Moment { get; init; }

    internal bool IsTold => Moment >= LessonMoment.AllAsleep;

    /// <summary>What the garden has come to when it is done.</summary>
    public Milestone? Brings { get; init; }

    /// <summary>The player has done without it what it teaches.</summary>
    public Func<bool>? IsPast { get; init; }

    /// <summary>The step with which it begins when it is past: from there on it teaches something else, which is still new.</summary>
    public int FirstStepWhenPast { get; init; }

    /// <summary>It was taught, but the garden has lost what came of it.</summary>
    public Func<bool>? IsLost { get; init; }

    /// <summary>The item that it is about, and will point at.</summary>
    public string? Item { get; init; }

    /// <summary>Starts it in a way of its own.</summary>
    public Action? Start { get; init; }

    /// <summary>Runs right before its first step, whoever has started it.</summary>
    public Action? Begins { get; init; }

    /// <summary>Runs when it has ended.</summary>
    public Action? Ended { get; init; }

    /// <summary>It counts as done as soon as it has begun.</summary>
    public bool CountsAtOnce { get; init; }

    /// <summary>It goes on where its predecessor ended: in between the board isn't free, and mustn't look so.</summary>
    public bool FollowsAtOnce { get; init; }

    /// <summary>It is about what a won island has brought, for which the other lessons wait.</summary>
    public bool IsOfReward { get; init; }

    /// <summary>It comes for players, too, who are no longer new.</summary>
    public bool IsForAll { get; init; }

    /// <summary>It comes until it is finished, however often the program ends in the middle of it, since nothing else tells a new player what to do.</summary>
    public bool IsNeverSkipped { get; init; }

    /// <summary>It is over when more land than the first has come.</summary>
    public bool IsOfFirstLand { get; init; }

    /// <summary>The text that is still new to a player who never had the lesson.</summary>
    public string? LastTip { get; init; }

    public BoardHold Holds { get; init; }

    public bool IsPending => LessonRecord.Instance.IsPending(Step);

    /// <summary>The player is at this point of the lessons.</summary>
    public bool IsOpen =>
        (LessonRecord.Instance.IsNewPlayer || IsForAll) && (After is not { } before || !LessonRecord.Instance.IsPending(before));

    /// <summary>Its turn has come, but for the moment.</summary>
    public bool IsNext => IsPending && IsOpen && (HasTextLeft || IsDue());

    /// <summary>Its turn would have come, but the player no longer needs it.</summary>
    public bool IsOvertaken => IsPending && IsOpen && !HasTextLeft && IsPast?.Invoke() == true;

    /// <summary>The player has yet to read the rest of its last text, whatever he has done since.</summary>
    internal bool HasTextLeft => LessonRecord.Instance.TextLeft == Name;
}
