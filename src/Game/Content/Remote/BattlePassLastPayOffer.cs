namespace Zuvivi.Content;

/// <summary>How an offer is paid.</summary>
public enum BattlePassLastPayType
{
    Bill = 0,
    Gems = 1,
}

/// <summary>An offer of the battle pass's last days.</summary>
public sealed class BattlePassLastPayOffer
{
    public const int Slots = 12;

    /// <summary>The offer belongs to the gold pass, not to the free one.</summary>
    public bool isGoldPass { get; init; }

    public BattlePassLastPayType payType { get; init; }

    public int gemsCost { get; init; }

    public string? payID { get; init; }

    /// <summary>Twelve places, some of them empty; null when the offer names no items.</summary>
    public RewardItem?[]? rewardItems { get; init; }
}
