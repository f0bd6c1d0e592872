/*
 * Shows a neighbour to the player and records the player's like. The authored numbers stay as they
 * are: LikesOf and FriendsOf add the player's own share from the stored relation, so Profile,
 * Visit and Like report the same totals. AddTo registers the functions, and its wrapper loads
 * state before they run and serializes it after them.
 */
using System.Text.Json.Nodes;

namespace Zuvivi.Publisher;

// Profiles, camps and likes.
internal sealed partial class Friends
{
    /// <summary>
    /// With 12 authored likes the result is 13 once the player has liked the neighbour.
    /// </summary>
    private int LikesOf(Neighbour person) => person.Likes + (With(person).IsLiked ? 1 : 0);

    private int FriendsOf(Neighbour person) => person.Friends + (IsFriend(person) ? 1 : 0);

    /// <param name="uid">Empty for the showcase friend.</param>
    private JsonObject Like(string uid)
    {
        var person = Find(uid);
        // A null person with an empty uid is the showcase friend, whose like is stored under the
        // empty key. Another unknown uid is refused before With could add a relation for it.
        if (person is null && uid.Length > 0)
            return No();
        if (state.With(uid).IsLiked)
            return new() { ["result"] = "ok", ["message"] = "Likes cannot be repeated" };
        // Set before the count is taken, because LikesOf reads it.
        state.With(uid).IsLiked = true;
        return Ok(person is null ? showcaseLikes + 1 : LikesOf(person));
    }

    /// <summary>
    /// Wonders goes out as JSON text. A JsonNode can have only one parent, so the shared array
    /// itself couldn't be put into a second reply.
    /// </summary>
    private JsonObject Profile(Neighbour person) =>
        new()
        {
            ["0"] = setup.NameOf(person.Name),
            ["1"] = person.Image,
            ["2"] = person.Gender,
            ["3"] = person.Power,
            ["4"] = person.Stars,
            ["5"] = person.Level,
            ["6"] = person.Hours * 3600,
            ["7"] = ServiceJson.Write(person.Wonders),
            ["8"] = person.Tag,
            ["9"] = LikesOf(person),
            ["10"] = FriendsOf(person),
        };

    // A camp's file holds its "level_home" document.
    private JsonObject Visit(Neighbour person) =>
        ServiceJson.Authored<JsonObject>(setup, $"camps/{person.Uid}.json") is not { } camp
            ? No()
            : Ok(
                new JsonObject
                {
                    ["friend_uid"] = person.Uid,
                    ["friendTag"] = person.Tag,
                    ["likes"] = $"{LikesOf(person)}",
                    ["friendcount"] = $"{FriendsOf(person)}",
                    ["baseinfo"] = ServiceJson.Write(
                        new JsonObject
                        {
                            ["uid"] = person.Uid,
                            ["camp_name"] = setup.NameOf(person.Name),
                            ["profile"] = person.Image,
                            ["camp_power"] = person.Power,
                            ["score"] = person.Score,
                            ["total_stars"] = person.Stars,
                            ["camp_stars"] = person.Stars,
                            ["max_unLock_level"] = person.Level,
                            ["playGameTime"] = person.Hours * 3600,
                            ["Sex"] = person.Gender,
                            ["wonderItems"] = ServiceJson.Write(person.Wonders),
                        }
                    ),
                    ["level_home"] = camp,
                }
            );
}
