namespace Zuvivi.Seasonal;

/// <summary>What a merge, a harvest or an opened chest is worth in the merge challenge.</summary>
public static class MergeChallengeScores
{
    private const int Least = 2;
    private const int FruitBonusSteps = 4;

    // The tables begin at the chain positions 0, 2 and -2.
    private static readonly int[] orbsAndCoins =
    [
        0,
        2,
        4,
        6,
        12,
        16,
        20,
        28,
        36,
        44,
        54,
        70,
        88,
        98,
        130,
        162,
        176,
        240,
        304,
        320,
        448,
        576,
    ];
    private static readonly int[] otherMerges = [2, 4, 6, 12, 16, 20, 28, 36, 44, 54, 70, 86, 98, 130, 162, 176, 240, 304, 320, 448, 576];
    private static readonly int[] harvests = [2, 2, 2, 2, 4, 8, 14, 22, 32, 44, 58, 74, 92, 112];

    /// <param name="made">What the merge made.</param>
    public static int OfMerge(CategoryID target, MatchObjectDefinition made)
    {
        int position = made.ChainPosition;
        int score = target is CategoryID.LifeOrbs or CategoryID.Coins
            ? At(orbsAndCoins, position, Least)
            : At(otherMerges, position - 2, 0);
        if (!made.IsAMonsterDef)
            return score;
        return (position == -1 ? Least : score)
            + made.Rarity?.Rareness switch
            {
                RarityID.Rare => 2,
                RarityID.Epic => 4,
                RarityID.Legendary => 7,
                RarityID.Mythical => 10,
                _ => 0,
            };
    }

    public static int OfHarvest(MatchObjectDefinition source) =>
        harvests[
            Math.Clamp(source.ChainPosition + (source.HasCategory(CategoryID.Fruit) ? FruitBonusSteps : 0) + 2, 0, harvests.Length - 1)
        ];

    private static int At(int[] table, int index, int outside) => index >= 0 && index < table.Length ? table[index] : outside;
}
