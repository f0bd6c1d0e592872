using System.Globalization;
using System.Text.Json.Nodes;

namespace Zuvivi.Publisher;

/// <summary>Reads the goods of a place from the remote values by which the game shows them.</summary>
internal static class PlaceRewards
{
    /// <param name="table">Reward texts by rank key, such as "4,10": "gems,10".</param>
    public static (string Name, int Count)[] OfEvent(JsonObject? table, int place)
    {
        foreach (var (key, goods) in table ?? [])
            if (
                key.Split(',').Select(Number).Where(static rank => rank > 0).ToArray() is { Length: 1 or 2 } ranks
                && ranks.Min() <= place
                && place <= ranks.Max()
            )
                return Goods($"{goods}");
        return [];
    }

    /// <param name="lines">Texts such as "4;6;Treasure_Chest,1". A later one wins.</param>
    public static (string Name, int Count)[] OfChart(JsonArray? lines, int place)
    {
        foreach (var line in (lines ?? []).Reverse())
            if ($"{line}".Split(';', 3) is [var first, var last, var goods] && Number(first) <= place && place <= Number(last))
                return Goods(goods);
        return [];
    }

    /// <summary>0 when it is unreadable.</summary>
    public static int Number(string? text) => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : 0;

    private static (string Name, int Count)[] Goods(string text) =>
        [
            .. text.Split([',', ';', '|'], StringSplitOptions.RemoveEmptyEntries)
                .Chunk(2)
                .Select(static pair => (Name: pair[0], Count: Number(pair.ElementAtOrDefault(1))))
                .Where(static goods => goods.Count > 0),
        ];
}
