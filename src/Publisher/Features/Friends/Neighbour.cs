using System.Text.Json.Nodes;

namespace Zuvivi.Publisher;

/// <summary>One of the built-in computer friends, as "neighbours.json" describes them.</summary>
internal sealed record Neighbour
{
    public string Uid { get; init; } = "";
    public string Name { get; init; } = "";
    public string Tag { get; init; } = "";
    public int Picture { get; init; }
    public int Gender { get; init; }
    public int Power { get; init; }
    public int Stars { get; init; }
    public int Level { get; init; }
    public int Hours { get; init; }
    public int Score { get; init; }
    public int Likes { get; init; }
    public int Friends { get; init; }

    /// <summary>Invites a player who has few friends.</summary>
    public bool Invites { get; init; }

    /// <summary>The cards offered in return for one.</summary>
    public string[] Cards { get; init; } = [];

    public JsonArray Wonders { get; init; } = [];

    public string Image => $"Profile_picture_{Picture}";

    /// <summary>The members that every reply about a player has.</summary>
    public JsonObject AsPlayer(ServiceSetup setup) =>
        new()
        {
            ["uid"] = Uid,
            ["name"] = setup.NameOf(Name),
            ["image"] = Image,
            ["gender"] = Gender,
            ["power"] = Power,
            ["star"] = Stars,
        };
}
