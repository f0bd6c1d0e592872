namespace Zuvivi.Publisher;

/// <summary>What is stored about the player and one neighbour.</summary>
internal sealed class Relation
{
    public DateTime? FriendsSince { get; set; }

    /// <summary>When the neighbour will accept the player's invitation.</summary>
    public DateTime? AcceptsAt { get; set; }

    /// <summary>When the neighbour's open invitation was made.</summary>
    public DateTime? InvitedAt { get; set; }

    /// <summary>The day on which the player refused or removed the neighbour, who doesn't ask again that day.</summary>
    public DateTime? RefusedOn { get; set; }

    public DateTime? GiftSentOn { get; set; }

    /// <summary>The last gift sent has not been returned yet.</summary>
    public bool OwesGift { get; set; }

    /// <summary>The day of the neighbour's last gift.</summary>
    public DateTime? GiftReturnedOn { get; set; }

    public bool GiftWaits { get; set; }

    public bool IsLiked { get; set; }

    public List<CardOffer> Cards { get; init; } = [];

    /// <summary>A card that the neighbour offers from the day after the player gave one.</summary>
    /// <param name="Ticks">When the player's card came; it also identifies the offer.</param>
    internal sealed record CardOffer(string Card, long Ticks);
}
