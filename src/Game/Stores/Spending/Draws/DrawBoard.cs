using static Zuvivi.Stores.DiamondDepletePoolData;

namespace Zuvivi.Stores;

/// <summary>Lays out and deals the ring of cards of the gem spending activity.</summary>
public static class DrawBoard
{
    public const int Cards = 14;
    private const int FirstRareCard = 0;
    private const int SecondRareCard = 7;

    public static bool IsRare(int card) => card is FirstRareCard or SecondRareCard;

    /// <summary>The first rare card of some results, or else the last result.</summary>
    public static int StopCard(List<int> results) => results.FirstOrDefault(IsRare, results[^1]);

    /// <summary>The group of each card: the rare ones have fixed places, the others random ones.</summary>
    public static Dictionary<int, string> GetCardInfoDic(DiamondDepletePoolData pools, RandomSource random)
    {
        var layout = new Dictionary<int, string> { [FirstRareCard] = Rare1, [SecondRareCard] = Rare2 };
        var free = Enumerable.Range(0, Cards).Where(card => !IsRare(card)).ToList();
        while (free.Count > 0)
        {
            int card = free[random.Next(free.Count)];
            free.Remove(card);
            layout[card] = layout.Count < pools.rare1Num + pools.rare2Num + pools.normal1Num ? Normal1 : Normal2;
        }
        return layout;
    }

    /// <summary>Gives each card an entry of its group's pool, no entry twice. The same seed deals the same sequence.</summary>
    /// <returns>The rewards in card order; null if a pool has too few entries.</returns>
    public static List<GiftReward>? Deal(DiamondDepletePoolData pools, Dictionary<int, string> layout, long seed)
    {
        var dealt = new GiftReward[Cards];
        ulong state = (ulong)seed;
        foreach (var (name, _, _, pool) in pools.Groups)
        {
            List<int> taken = [];
            foreach (int card in CardsOf(layout, name))
            {
                if (GetAReward(pool, taken, ref state) is not { } entry)
                    return null;
                taken.Add(entry);
                dealt[card] = pool[entry];
            }
        }
        return [.. dealt];
    }

    /// <summary>The index of a random entry of a pool that isn't dealt yet; null if none is left. Equal entries count separately.</summary>
    /// <param name="curList">The indexes dealt so far.</param>
    /// <param name="state">The state of the deal's random generator.</param>
    public static int? GetAReward(List<GiftReward> list, List<int> curList, ref ulong state) =>
        Enumerable.Range(0, list.Count).Except(curList).ToList() is { Count: > 0 } left
            ? left[(int)(SplitMix64(ref state) % (ulong)left.Count)]
            : null;

    public static List<int> CardsOf(Dictionary<int, string> layout, string group) =>
        [.. Enumerable.Range(0, Cards).Where(card => layout.GetValueOrDefault(card) == group)];

    // Not System.Random, whose sequence may change with the runtime.
    private static ulong SplitMix64(ref ulong state)
    {
        ulong bits = state += 0x9E3779B97F4A7C15;
        bits = (bits ^ (bits >> 30)) * 0xBF58476D1CE4E5B9;
        bits = (bits ^ (bits >> 27)) * 0x94D049BB133111EB;
        return bits ^ (bits >> 31);
    }
}
