namespace Zuvivi.Social;

/// <summary>A friend, and the album card that is given to or offered by them.</summary>
public sealed class FriendCardData
{
    public string UID { get; set; } = "";

    public string Name { get; set; } = "";

    public string Avatar { get; set; } = "";

    /// <summary>0 unset, 1 male, 2 female.</summary>
    public int Gender { get; set; }

    public int Power { get; set; }

    public string cardId { get; set; } = "";

    /// <summary>Ticks.</summary>
    public long SendTime { get; set; }
}
