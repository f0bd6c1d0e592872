namespace Zuvivi.Tests.Stores;

/// <summary>The spending activities' rules that need no running game.</summary>
public class SpendingRuleTests
{
    [TestCase("4.99", 50)]
    [TestCase("2.50", 20)]
    [TestCase("3.50", 40)]
    [TestCase("0.49", 0)]
    [TestCase("???", 0)]
    [TestCase("Infinity", 0)]
    public void PointsAreTenForEachRoundedDollar(string price, int points) =>
        Assert.That(CumulativePaymentManager.PointsOf(price), Is.EqualTo(points));

    [TestCase(10, "rare1")]
    [TestCase(11, "rare2")]
    [TestCase(20, "rare2")]
    [TestCase(21, "normal1")]
    [TestCase(100, "normal2")]
    public void WeightsPickTheGroup(int drawn, string group) =>
        Assert.That(
            new DiamondDepletePoolData
            {
                rare_1_rate = 10,
                rare_2_rate = 10,
                normal_1_rate = 40,
                normal_2_rate = 40,
            }.GroupOf(drawn),
            Is.EqualTo(group)
        );

    [Test]
    public void TheDealUsesEachEntryOnceAndEndsWithEqualOrTooFewEntries()
    {
        static List<GiftReward> Pool(int count, bool equal = true) =>
            [.. Enumerable.Range(1, count).Select(i => new GiftReward { name = "gems", num = equal ? 100 : i })];
        var pools = new DiamondDepletePoolData
        {
            rare1Num = 1,
            rare2Num = 1,
            normal1Num = 4,
            normal2Num = 8,
            rareDrawPool1 = Pool(1),
            rareDrawPool2 = Pool(1),
            normalDrawPool1 = Pool(4),
            normalDrawPool2 = Pool(8, equal: false),
        };
        var layout = DrawBoard.GetCardInfoDic(pools, new RandomSource(1));
        var dealt = DrawBoard.Deal(pools, layout, 5)!;
        Assert.That((layout[0], layout[7]), Is.EqualTo(("rare1", "rare2")));
        Assert.That(DrawBoard.CardsOf(layout, "normal2").Select(card => dealt[card].num), Is.EquivalentTo(Enumerable.Range(1, 8)));
        Assert.That(DrawBoard.Deal(pools, layout, 5), Is.EqualTo(dealt).And.Not.EqualTo(DrawBoard.Deal(pools, layout, 6)));

        pools.normalDrawPool1 = Pool(3);
        Assert.That(DrawBoard.Deal(pools, layout, 5), Is.Null);
    }

    [TestCase(new[] { 3, 5, 7, 0, 2 }, 7)]
    [TestCase(new[] { 3, 5, 2 }, 2)]
    public void TenDrawsStopOnTheFirstRareCardOrTheLast(int[] results, int stop) =>
        Assert.That(DrawBoard.StopCard([.. results]), Is.EqualTo(stop));

    [TestCase(1 / 60f)]
    [TestCase(2f)]
    public void TheLightStopsOnItsCardAtAnyFrameRate(float frame)
    {
        for (int card = 0; card < DrawBoard.Cards; card++)
        {
            var light = new RunningLight(0, card);
            for (float time = 0; time < 20; time += frame)
                light.Advance(frame);
            Assert.That((light.Card, light.IsOver), Is.EqualTo((card, true)));
        }
    }
}
