namespace Zuvivi.Publisher;

/// <summary>What is stored about an account's friends and gifts.</summary>
internal sealed class FriendState
{
    /// <summary>The day that the two gift counts belong to.</summary>
    public DateTime Day { get; set; }

    public int GiftsSent { get; set; }

    public int GiftsTaken { get; set; }

    public int GiftProgress { get; set; }

    public Dictionary<string, Relation> Relations { get; init; } = [];

    public Relation With(string uid) => Relations.TryGetValue(uid, out var known) ? known : Relations[uid] = new();
}
