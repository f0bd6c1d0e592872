namespace Zuvivi.BattlePass;

/// <summary>A snapshot of one piece of the season puzzle.</summary>
public sealed class UI_SeasonPuzzle_CardData
{
    /// <summary>The template of the chain member to discover.</summary>
    public required string LeftIcon { get; init; }

    public required string Desc { get; init; }

    public required int PuzzleIndex { get; init; }

    public required List<GiftReward> rewards { get; init; }

    /// <summary>The member is discovered.</summary>
    public bool IsComplete { get; init; }

    /// <summary>The piece was collected.</summary>
    public bool IsGet { get; init; }

    public bool IsReady => IsComplete && !IsGet;
}
