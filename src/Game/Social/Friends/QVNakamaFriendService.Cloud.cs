namespace Zuvivi.Social;

// What the cloud copy needs.
public sealed partial class QVNakamaFriendService
{
    /// <summary>The record of the player's model with the id, picture, camp name, power, score and stars of a restored copy.</summary>
    [Pending] public static SaveData_UserModalPlayer? GetRestoredUserModalPlayer(Player_BaseInfo cloud) => null;
}
