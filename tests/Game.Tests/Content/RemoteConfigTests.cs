/*
 * Feeds texts to RemoteConfig through a scripted publisher service and checks what comes out, from
 * plain strings to parsed rewards. Connect hands NorvikSdk a Values object that wraps the
 * dictionary of the test, so a text planted later is seen by the next lookup. Each test plants its
 * texts first and then reads them through Config.
 */
using Zuvivi.Publisher;

namespace Zuvivi.Tests;

/// <summary>Remote values with their defaults and variants, and the rewards that they hold.</summary>
public class RemoteConfigTests : GameTest
{
    private readonly Dictionary<string, string> values = new();

    private static RemoteConfig Config => RemoteConfig.Instance;

    [SetUp]
    public void Connect()
    {
        // The services are handed over before Init, which starts the SDK with them.
        NorvikSdk.Use(new Values(values), new ScriptedHost());
        NorvikSdk.Init();
    }

    [Test]
    public void TheFirstValueWinsAndMissingValuesUseTheirDefault()
    {
        Assert.That(
            (Config.TryGetRemoteConfig("themePack"), Config.SceneDressType, Config.IsUseDefault),
            Is.EqualTo(("", "dress1", false))
        );
        // The same key was missing a moment ago and gave "". That empty answer isn't kept, but the
        // first real value is: "a" stays even after the source changes to "b".
        values["themePack"] = "a";
        Assert.That(Config.TryGetRemoteConfig("themePack"), Is.EqualTo("a"));
        values["themePack"] = "b";
        Assert.That(Config.TryGetRemoteConfig("themePack"), Is.EqualTo("a"));
        Assert.That(Config.PremiumLand4Info["value"], Is.EqualTo(399));
        Assert.That(Config.TryGetADShopDict["item6"].limitCollectTimes, Is.EqualTo(6));
    }

    /// <summary>
    /// A value without defaultConfig is returned whole. Otherwise a group can replace the default
    /// "d" with the part named by its targetCfg. The player's first session is at time zero, so a
    /// range of -1 to 1 days doesn't match, while 1 to -1 does: a Max of -1 sets no upper limit.
    /// The last group names no part of the value and changes nothing.
    /// </summary>
    [TestCase("plain", null, "plain")]
    [TestCase("""["a"]""", null, """["a"]""")]
    [TestCase("""{"other":1}""", null, """{"other":1}""")]
    [TestCase("""{"defaultConfig":"d","new":{"x":1}}""", null, "d")]
    [TestCase("""{"defaultConfig":"d","new":{"x":1}}""", """[{"targetCfg":"new","registerDays":{"Min":-1,"Max":1}}]""", "d")]
    [TestCase(
        """{"defaultConfig":"d","old":{"x":1}}""",
        """[{"targetCfg":"old","registerDays":{"Min":1,"Max":-1}},{"targetCfg":"no","registerDays":{"Min":1,"Max":-1}}]""",
        """{"x":1}"""
    )]
    public void AVariantIsChosenForThePlayer(string value, string? groups, string chosen)
    {
        values["k"] = value;
        if (groups is not null)
            values["k_TypeConfig"] = groups;
        InnerMetrics.Debug_SetFirstSession(TimeStamp.TimeZero);
        Assert.That(Config.TryGetRemoteConfig("k"), Is.EqualTo(chosen));
        Assert.That(Config.TryGetRemoteConfig("k_TypeConfig"), Is.EqualTo(groups ?? ""));
    }

    [Test]
    public void ABadListOfGroupsGivesNothingAndIsReported()
    {
        // With an unreadable list of groups the answer is empty, not the default "d".
        values["k"] = """{"defaultConfig":"d"}""";
        values["k_TypeConfig"] = "{";
        Session.Log.Expect("[TryGetRemoteData] Error:");
        Assert.That(Config.TryGetRemoteConfig("k"), Is.Empty);
    }

    [Test]
    public void RewardsAreReadFromTheirTexts()
    {
        // Day 31 is absent from the result, and day 1 takes its name from the first of its two
        // rewards.
        values["sign_in_rewards"] = """{"1":"Mystery_Egg_1,1;gems,2","31":"gems,9"}""";
        values["ad_float_garden"] = """{"time":"30","limit":3,"items":[{"item_1":"gems,x","item_3":"gold,5"},{}]}""";
        values["starter_sign_in"] = """{"2":"gems,50"}""";
        values["battle_pass_offer"] = """{"goldpass":{"type":"gems","gems":"80","items":{"2":"gems,5"}}}""";
        values["group_eggs"] = """["a"]""";
        // A count that isn't a number becomes 1 here, whereas the "gems,x" of the flying reward
        // below reads as 0.
        Assert.That(
            Config.GetRewardItemInfo("gems", "s").Select(item => (item.TemplateName, item.Num)),
            Is.EqualTo(new[] { ("Premium_1_Root", 1) })
        );
        Assert.That(
            Config.TryGetSignInRewardDict.Select(day => (day.Key, day.Value.templateName)),
            Is.EqualTo(new[] { (1, "Mystery_Egg_1") })
        );
        var flying = Config.TryGetFlyADReward_InGarden()!;
        Assert.That(
            (flying.intervalSecond, flying.limitCountOneDay, flying.rewardItemsList[0][0].Num, flying.rewardItemsList[1].Count),
            Is.EqualTo((30, 3, 0, 0))
        );
        // Days count from 1 and the array from 0, so the reward of day "2" is at index 1.
        Assert.That(Config.TryGetFreshmanSignInReward()![1].num, Is.EqualTo(50));
        // Only goldpass is given, so entry 0 exists with null items, and entry 1 holds the gold
        // offer.
        var offers = Config.TryGetBattlePassLastPayOffer!;
        Assert.That(
            (offers[0].isGoldPass, offers[0].rewardItems, offers[1].gemsCost, offers[1].rewardItems![1]!.Num),
            Is.EqualTo((false, (RewardItem?[]?)null, 80, 5))
        );
        // A list of one makes the random pick certain; a missing key gives null.
        Assert.That(
            (Config.TryGetGroupRewardRandom("group_eggs"), Config.TryGetGroupRewardRandom("eggs")),
            Is.EqualTo(("a", (string?)null))
        );
    }

    private sealed class Values(Dictionary<string, string> values) : IPublisherServices
    {
        /// <summary>
        /// A missing key answers "" and other operations answer null.
        /// </summary>
        public object? Call(string operation, params object?[] arguments) =>
            operation == "getRemoteConfigString" ? values.GetValueOrDefault((string)arguments[0]!, "") : null;

        public void Deliver(Action<string, string> message) { }
    }
}
