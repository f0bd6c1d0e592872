/*
 * Checks the text helpers behind countdowns, store prices, reward cards and counting numbers, plus
 * the choice of profile pictures. Most of the tests are tables of inputs and expected texts. The
 * setup makes Localization forget its words, so formatted times contain term keys, and Short turns
 * those into D, H, M and S. Short folds the "Time/Short" keys into the plain ones first, since its
 * later replacements match only the plain form.
 */
namespace Zuvivi.Tests.Ui;

/// <summary>Texts, prices and rewards as the screens show them.</summary>
public class UIUtilTests : GameTest
{
    /// <summary>
    /// Without this, countdowns could hold translated words, which Short wouldn't recognise.
    /// </summary>
    [SetUp]
    public void ShowTerms() => Localization.Forget();

    /// <summary>
    /// The units are the largest non-zero ones, so 3605 skips its zero minutes and gives 1H5S.
    /// Seconds are dropped once there are days: 86409 is a day and 9 seconds but reads 1D, while
    /// 173220 is two days and 420 seconds, hence 2D7M. Negative times and fractions below a second
    /// read 0S.
    /// </summary>
    [TestCase(-5, "0S")]
    [TestCase(0.4, "0S")]
    [TestCase(3605, "1H5S")]
    [TestCase(86400, "1D")]
    [TestCase(86409, "1D")]
    [TestCase(90061, "1D1H")]
    [TestCase(173220, "2D7M")]
    public void CountdownsHaveTwoUnits(double seconds, string expected) =>
        Assert.That(Short(UIUtil.GetFormatTime(TimeSpan.FromSeconds(seconds))), Is.EqualTo(expected));

    /// <summary>
    /// A space that is already there isn't doubled.
    /// </summary>
    [TestCase("1d4h", "1d 4h")]
    [TestCase("1d 4h", "1d 4h")]
    [TestCase("12h30min15s", "12h 30min 15s")]
    public void CountdownsShowASpaceBetweenTheirUnits(string time, string shown) => Assert.That(time.SpaceUnits(), Is.EqualTo(shown));

    /// <summary>
    /// The two-unit form starts with a space when there are no days, except for the bare 0S. With
    /// showSeconds false, 30 seconds leave an empty text. With null, seconds appear in 3599 (59M
    /// 59S) but not beside an hour or a day, as in 3609 and 86430. The three-unit form has no such
    /// switch: 93604 is 1 day, 2 hours and 4 seconds, and gives 1D2H4S.
    /// </summary>
    [TestCase(3725, true, " 1H 2M", "1H2M5S")]
    [TestCase(125, false, " 2M", "2M5S")]
    [TestCase(0.5, true, "0S", "0S")]
    [TestCase(30, false, "", "30S")]
    [TestCase(86430, true, "1D 30S", "1D30S")]
    [TestCase(93784, true, "1D 2H", "1D2H3M")]
    [TestCase(93604, true, "1D 2H", "1D2H4S")]
    [TestCase(3609, null, " 1H", "1H9S")]
    [TestCase(86430, null, "1D", "1D30S")]
    [TestCase(3599, null, " 59M 59S", "59M59S")]
    public void ShortCountdowns(double seconds, bool? showSeconds, string two, string three)
    {
        var span = TimeSpan.FromSeconds(seconds);
        Assert.That(
            (Short(UIUtil.GetFormatTime_BySecond_TwoUnit(span, showSeconds)), Short(UIUtil.GetFormatTime_BySecond_ThreeUnit(span))),
            Is.EqualTo((two, three))
        );
    }

    /// <summary>
    /// Ten digits are read as seconds and thirteen as milliseconds; eleven digits are refused. A
    /// refused text still sets the out value, to the current time of Clock.
    /// </summary>
    [TestCase("1772355600", true, 1772355600000)]
    [TestCase("1772355600123", true, 1772355600123)]
    [TestCase("17723556001", false, 0)]
    [TestCase("", false, 0)]
    public void StampsAreSecondsOrMilliseconds(string text, bool isStamp, long milliseconds)
    {
        Assert.That(UIUtil.TryParseTimeStampToDateTimeOffest(text, out var time), Is.EqualTo(isStamp));
        Assert.That(
            time.ToUnixTimeMilliseconds(),
            Is.EqualTo(isStamp ? milliseconds : new DateTimeOffset(Clock.UtcNow).ToUnixTimeMilliseconds())
        );
    }

    [Test]
    public void ThePriceComesFromTheStoreOrElseFromThePack()
    {
        var told = new List<(int, int)>();
        void Listen(int id, Dictionary<string, object?> info) => told.Add((id, info.Count));
        UIUtil.OnMarketDisplayAction += Listen;
        // Only the first and last replies reach the listener. An id of 0, an id that isn't a
        // number, an empty body and a missing separator are dropped without raising the event.
        foreach (
            string reply in new[]
            {
                "123|{}",
                "0|{\"price\":\"1\"}",
                "x|{\"price\":\"1\"}",
                "77|",
                "77",
                "123|{\"price\":\"5 vouchers\",\"usd\":4.99,\"title\":\"Bag (coralune)\"}",
            }
        )
            UIUtil.OnPaymentAsynData(reply);
        // Both uses of Listen make equal delegates, so this removes the one added above. The reply
        // that follows must leave told at two entries.
        UIUtil.OnMarketDisplayAction -= Listen;
        UIUtil.OnPaymentAsynData("123|{\"price\":\"5 vouchers\",\"usd\":4.99,\"title\":\"Bag (coralune)\"}");
        Assert.That(told, Is.EqualTo(new[] { (123, 0), (123, 3) }));

        var pack = new PremiumCurrencyPackDefinition { BillingID = "123" };
        // The number 4.99 comes back as text, and the title is cut at the bracket, which leaves
        // its trailing space.
        Assert.That(
            (UIUtil.GetBillingIdPrice(pack), UIUtil.GetBillingIdUSD(pack), UIUtil.GetBillingIdGoogleTitle(pack)),
            Is.EqualTo(("5 vouchers", "4.99", "Bag "))
        );
        // With no store entry to use, the price falls back to Cost, and to question marks when
        // there is no cost either.
        var unknown = new PremiumCurrencyPackDefinition { Cost = 2.5f };
        var free = new PremiumCurrencyPackDefinition();
        Assert.That(
            (UIUtil.GetBillingIdPrice(unknown), UIUtil.GetBillingIdPrice(free), free.LocalizedCost),
            Is.EqualTo(("2.5", "???", "???"))
        );
    }

    /// <summary>
    /// Names are case-sensitive: "gems" is the currency word, "Gems" an item template. The
    /// unlimited energy name ending in 3 maps to Elf_Energy_3, while the one ending in 4 stays as
    /// it is. HalloweenHammer has a kind of its own and still counts as an item.
    /// </summary>
    [TestCase("gems", RewardNameType.Gems, "Premium_Currency_Root", false)]
    [TestCase("Gems", RewardNameType.Template, "Gems", true)]
    [TestCase("Element_UnlimitedElfEnergy_3", RewardNameType.ElfInfinityEnergy, "Elf_Energy_3", false)]
    [TestCase("Element_UnlimitedElfEnergy_4", RewardNameType.Template, "Element_UnlimitedElfEnergy_4", true)]
    [TestCase("HalloweenHammer", RewardNameType.HalloweenHammer, "HalloweenHammer", true)]
    public void ARewardIsAWordOrAnItem(string name, RewardNameType kind, string shownAs, bool isItem)
    {
        Assert.That((UIUtil.JustifyRewardType(name), UIUtil.IsRewardNameTemplate(name, out string template)), Is.EqualTo((kind, isItem)));
        Assert.That(template, Is.EqualTo(shownAs));
    }

    /// <summary>
    /// The week pass shows 1 whatever its count. For Elf_Energy_9, 1799.5 times 2 is 3599, which
    /// would read 59M59S; 1H needs 3600, so a rounding step must stay in the calculation.
    /// </summary>
    [TestCase("gold", 0, "")]
    [TestCase("gold", 250, "x250")]
    [TestCase("Icon_WeekGoldPass", 3, "1")]
    [TestCase("elfenergy", 7200, "2H")]
    [TestCase("Elf_Energy_9", 2, "1H")]
    public void ARewardCardShowsItsAmount(string name, int count, string expected)
    {
        MatchObjectDefinition.Definitions.Add(
            "Elf_Energy_9",
            new MatchObjectDefinition { TemplateName = "Elf_Energy_9", Strength = 1799.5f }
        );
        Assert.That(Short(UIUtil.GetGiftRewardShowCount(new GiftReward { name = name, num = count })), Is.EqualTo(expected));
    }

    /// <summary>
    /// A gap of 100 moves the number by 4, and a gap of 1 still moves it by 1. The result is true
    /// only when the text changed, so 100 towards 100 gives false. Grouping follows the language
    /// when written, yet the Turkish case must also read a comma as grouping: 13,000 becomes
    /// 13.004, not a step up from 13.
    /// </summary>
    [TestCase("1,000", 1100, "1,004")]
    [TestCase("99", 100, "100")]
    [TestCase("100", 100, "100")]
    [TestCase("13.000", 13_100, "13.004", "de")]
    [TestCase("13\u00a0000", 13_100, "13\u00a0004", "fr")]
    [TestCase("13,000", 13_100, "13.004", "tr")]
    public void NumbersCountTowardsTheirGoal(string text, long target, string next, string language = "en")
    {
        Localization.SetLanguageAndCode(language, language, remember: false);
        var label = new SceneObject().Add<Label>();
        label.Text = text;
        Assert.That((GuiManager.UpdateUINumberIncrementally(label, target, ""), label.Text), Is.EqualTo((text != next, next)));
        // Downwards with the larger steps, half the gap goes at once: 500 to 100 is 400, so the
        // next value is 300.
        label.Text = "500";
        GuiManager.UpdateUINumberIncrementally(label, 100, "", decreaseStepsForNegativeDeltas: true);
        Assert.That(label.Text, Is.EqualTo("300"));
    }

    /// <summary>
    /// "secret" is put in Resources on purpose: a lookup by the raw name would find it, so getting
    /// the fallback picture shows that the name was refused.
    /// </summary>
    [Test]
    public void PicturesNamedByOtherPlayersAreBuiltInOnly()
    {
        var own = Texture.FromPixels("Profile_picture_16", 1, 1, new byte[4]);
        Resources.Put("Profile_picture_16", own);
        Resources.Put("secret", Texture.FromPixels("secret", 1, 1, new byte[4]));
        Assert.That(UIUtil.GetProfileTexture("secret"), Is.SameAs(own));
        Assert.That(UIUtil.GetProfileTexture("../secret"), Is.SameAs(own));
    }

    // Terms stand for the units' words.
    private static string Short(string text) =>
        text.Replace("Time/Short", "Time/")
            .Replace("UI/Time/Day", "D")
            .Replace("UI/Time/Hour", "H")
            .Replace("UI/Time/Minute", "M")
            .Replace("UI/Time/Second", "S");
}
