namespace Zuvivi.Stores;

/// <summary>The four groups of the board's cards, each with its weight, its number of cards and its pool of rewards.</summary>
[RemoteValue(MonthlyKey)]
public sealed partial class DiamondDepletePoolData : IRemoteValue
{
    public const string MonthlyKey = "DiamondDrawPoolData_Custom";
    public const string Rare1 = "rare1";
    public const string Rare2 = "rare2";
    public const string Normal1 = "normal1";
    public const string Normal2 = "normal2";

    public int rare_1_rate;
    public int rare1Num;
    public int rare_2_rate;
    public int rare2Num;
    public int normal_1_rate;
    public int normal1Num;
    public int normal_2_rate;
    public int normal2Num;
    public List<GiftReward> rareDrawPool1 = [];
    public List<GiftReward> rareDrawPool2 = [];
    public List<GiftReward> normalDrawPool1 = [];
    public List<GiftReward> normalDrawPool2 = [];

    internal (string Name, int Rate, int Cards, List<GiftReward> Pool)[] Groups =>
        [
            (Rare1, rare_1_rate, rare1Num, rareDrawPool1),
            (Rare2, rare_2_rate, rare2Num, rareDrawPool2),
            (Normal1, normal_1_rate, normal1Num, normalDrawPool1),
            (Normal2, normal_2_rate, normal2Num, normalDrawPool2),
        ];

    public int GetTotalNum() => Groups.Sum(group => group.Cards);

    /// <summary>The group of a number from 1 to the total rate.</summary>
    public string GroupOf(int drawn) => Groups.First(group => (drawn -= group.Rate) <= 0).Name;

    public void Check(RemoteCheck check)
    {
        check.Expect(
            GetTotalNum() == DrawBoard.Cards && rare1Num == 1 && rare2Num == 1,
            $"the board has {DrawBoard.Cards} cards, and one of each rare group"
        );
        foreach (var (name, rate, cards, pool) in Groups)
        {
            MonthlyElf.CheckRewards(check, pool);
            check.Expect(pool?.Count >= cards, $"the pool of {name} has fewer entries than cards");
            check.Expect(rate == 0 || cards > 0, $"{name} has a weight, but no cards");
        }
    }
}
