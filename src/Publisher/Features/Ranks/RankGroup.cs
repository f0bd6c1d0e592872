namespace Zuvivi.Publisher;

/// <summary>The player's group in one run of an event or chart. Only the player's entry is stored: the rivals are derived from the id.</summary>
internal sealed record RankGroup
{
    public string Id { get; init; } = "";

    /// <summary>"Event", or the chart's type.</summary>
    public string Kind { get; init; } = "";

    /// <summary>The event's name, or the chart's key.</summary>
    public string Name { get; init; } = "";

    public DateTime End { get; init; }

    /// <summary>Multiplies the normal score.</summary>
    public int Scale { get; init; } = 1;

    public Standing Own { get; init; } = new("", "", "", 0, default);
}
