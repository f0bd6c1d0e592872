namespace Zuvivi.Publisher;

/// <summary>How rivals do in one kind of ranking, as "rivals.json" describes it.</summary>
internal sealed record RankKind
{
    /// <summary>What a normal player has at the end.</summary>
    public int Score { get; init; }

    /// <summary>The score at which there is nothing more to win; 0 for none. It is scaled like the normal score.</summary>
    public int Most { get; init; }

    /// <summary>By what part of their speed those who get there are faster at most.</summary>
    public double Haste { get; init; }

    /// <summary>Scores are multiples of it.</summary>
    public int Step { get; init; } = 1;

    /// <summary>The length of a run.</summary>
    public int Hours { get; init; } = 72;

    /// <summary>The elf power of a normal player in it, for the rivals' profiles.</summary>
    public int Power { get; init; }

    /// <summary>The remote value that holds the rewards by place.</summary>
    public string Rewards { get; init; } = "";

    /// <summary>The term of the mail that pays a place; {0} is the place.</summary>
    public string Mail { get; init; } = "";
}
