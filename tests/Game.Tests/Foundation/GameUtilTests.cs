namespace Zuvivi.Tests.Foundation;

public sealed class GameUtilTests : GameTest
{
    [TestCase("a;0;b;2", "b=2")]
    [TestCase("a,1,,b,2", "a=1")]
    [TestCase("a,1|b,-2", "a=1 b=-2")]
    [TestCase("", "")]
    public void RewardsFromTexts(string text, string expected) =>
        Assert.That(string.Join(' ', GameUtil.GetGiftRewards(text).Select(reward => $"{reward.name}={reward.num}")), Is.EqualTo(expected));

    [Test]
    public void PacksSkipEmptyPieces() =>
        Assert.That(
            GameUtil.GetBundleItems("a,1,,b,2").Select(item => (item.BundleItemID, item.Amount)),
            Is.EqualTo(new[] { ("a", 1), ("b", 2) })
        );

    [TestCase(-1, 10, true)]
    [TestCase(0, -1, false)]
    [TestCase(-1, -1, false)]
    public void AGroupByPaymentsOfSomeoneWhoPaidNothing(float min, float max, bool expected) =>
        Assert.That(GameUtil.TryGetConfigType(new ConfigTypeData { totalPayment = new RangeF(min, max) }), Is.EqualTo(expected));

    [Test]
    public void NobodyIsInAGroupWithoutBounds() => Assert.That(GameUtil.TryGetConfigType(new ConfigTypeData()), Is.False);

    [TestCase("u1", true)]
    [TestCase("u1-F", true)]
    [TestCase("u10", false)]
    public void TestersAreListedById(string uid, bool expected)
    {
        Player_BaseInfo.Instance.uid = uid;
        Assert.That(GameUtil.IsTestUser(), Is.False);
        RemoteConfig.Instance.remoteJsonConfig["Test_UncheckVersion_1"] = """{"uid":["u1"]}""";
        Assert.That(GameUtil.IsTestUser(), Is.EqualTo(expected));
    }

    [Test]
    public void WithoutAnAccountTheIdIsMadeUp()
    {
        Assert.That((GameUtil.GetUserUid(out string uid), uid, GameUtil.IsSelf("unknown")), Is.EqualTo((false, "unknown", false)));
        Assert.That(
            (GameUtil.CheckSpecialName("MapleChest_3"), GameUtil.CheckSpecialName("Flower_1"), GameUtil.IsLevelEverCompleted(0)),
            Is.EqualTo(("Mystery_Egg_X_Chest", "Flower_1", true))
        );
    }
}
