namespace Zuvivi.Social;

/// <summary>Another player: a friend, the sender of an invitation, or somebody recommended or found.</summary>
public class FriendData
{
    public FriendData() { }

    public FriendData(string uid, string name, string avatar, int gender, int power, int star, long addTime, int likes, long onlineTime) =>
        (UID, Name, Avatar, Gender, Power, Star, AddTime, Likes, OnlineTime) = (
            uid,
            name,
            avatar,
            gender,
            power,
            star,
            addTime,
            likes,
            onlineTime
        );

    public string UID { get; set; } = "";

    public string Name { get; set; } = "";

    public string Avatar { get; set; } = "";

    /// <summary>0 unset, 1 male, 2 female.</summary>
    public int Gender { get; set; }

    public int Power { get; set; }

    public int Star { get; set; }

    /// <summary>When the friendship or invitation was made, as the server gives it.</summary>
    public long AddTime { get; set; }

    public int Likes { get; set; }

    /// <summary>Last time online in seconds since 1970; 0 when unknown.</summary>
    public long OnlineTime { get; set; }
}
