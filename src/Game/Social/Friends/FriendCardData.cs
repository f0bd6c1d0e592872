namespace Zuvivi.Social;

/// <summary>A friend, and the album card that is given to or offered by them.</summary>
public sealed class FriendCardData : FriendData
{
    public FriendCardData() { }

    public FriendCardData(string uid, string name, string avatar, int gender, int power, string cardId, long sendTime)
        : base(uid, name, avatar, gender, power, 0, 0, 0, 0) => (this.cardId, SendTime) = (cardId, sendTime);

    public FriendCardData(FriendData friend, string cardId, long sendTime)
        : this(friend.UID, friend.Name, friend.Avatar, friend.Gender, friend.Power, cardId, sendTime) { }

    public string cardId { get; set; } = "";

    /// <summary>Ticks.</summary>
    public long SendTime { get; set; }
}
