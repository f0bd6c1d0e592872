namespace Zuvivi.Tests.Foundation;

public sealed class TextRuleTests : GameTest
{
    [TestCase(null, -1)]
    [TestCase("12", 12)]
    [TestCase(" 7 ", 7)]
    [TestCase("12.5", 0)]
    [TestCase("yes", 0)]
    [TestCase(3.0, 3)]
    [TestCase(3.5, 0)]
    public void IntegersAreParsedFromAnyValue(object? value, int expected) => Assert.That(UExt.Int32(value), Is.EqualTo(expected));

    [TestCase("X", true)]
    [TestCase("TRUE", true)]
    [TestCase("t", true)]
    [TestCase(1, true)]
    [TestCase("yes", false)]
    [TestCase("0", false)]
    [TestCase("", false)]
    [TestCase(null, false)]
    public void YesAndNo(object? value, bool expected) => Assert.That(UExt.Bool(value), Is.EqualTo(expected));

    [Test]
    public void SmallRules()
    {
        Assert.That((UExt.IsNumeric("007"), UExt.IsNumeric("-1"), UExt.IsNumeric("")), Is.EqualTo((true, false, false)));
        Assert.That(UExt.StringIndexOf("abc", "a", "b"), Is.EqualTo(1));
        Assert.That(UExt.StringDelChar("a-b-c", '-'), Is.EqualTo("abc"));
        Assert.That(1234567.ToThousandthString(), Is.EqualTo("1,234,567"));
        Assert.That(UExt.FileFixName(new FileInfo("b.tar.gz")), Is.EqualTo("gz"));
        Assert.That(UExt.CalculateMD5Hash("abc"), Is.EqualTo("900150983CD24FB0D6963F7D28E17F72"));
        Assert.That(
            (StringUtil.GetFloatAfterkeyStr("lv:3.5", "lv:"), StringUtil.GetFloatAfterkeyStr("lv:3.5x", "lv:")),
            Is.EqualTo((3.5f, -1f))
        );
        Assert.That(UExt.GetCharacterRandomCode(200), Does.Match("^[a-z0-9]{200}$"));
    }

    [Test]
    public void KeysAreAddedOrReplaced()
    {
        var dict = new Dictionary<int, string> { [1] = "old" };
        dict.AddKeyValue(0, "none");
        dict.AddKeyValue(1, "new");
        Assert.That(dict, Is.EqualTo(new Dictionary<int, string> { [1] = "old" }));
        dict.SetKeyValue(1, "new");
        dict.TryRemove(5);
        Assert.That(dict[1], Is.EqualTo("new"));
        Assert.That(
            new Dictionary<string, int> { ["b"] = 2, ["a"] = 1 }
                .DictionarySort((x, y) => x.Value - y.Value)!
                .Keys,
            Is.EqualTo(new[] { "a", "b" })
        );
        Assert.That((UExt.ToList([]), Array.Empty<int>().Copy()), Is.EqualTo(((List<string>?)null, (int[]?)null)));
    }

    [Test]
    public void JsonDictionariesReadForgivingly()
    {
        var dict = Json.ReadDict(
            """{"n":null,"i":3,"d":3.5,"w":3.0,"b":true,"t":"2024-05-01T08:00:00Z","big":18446744073709551615,"sum":0.30000000000000004,"o":{"x":[1,"a"]}}"""
        );
        Assert.That(
            (
                ServerUtils.GetInt(dict, "n", 7),
                ServerUtils.GetInt(dict, "missing", 7),
                ServerUtils.GetInt(dict, "d"),
                ServerUtils.GetInt(dict, "w")
            ),
            Is.EqualTo((-1, 7, 0, 3))
        );
        Assert.That(
            (
                ServerUtils.GetString(dict, "b"),
                ServerUtils.GetString(dict, "n", "-"),
                ServerUtils.GetString(dict, "t"),
                ServerUtils.GetString(dict, "sum")
            ),
            Is.EqualTo(("True", "-", "2024-05-01T08:00:00Z", "0.3"))
        );
        Assert.That(
            (ServerUtils.GetBool(dict, "n", true), ServerUtils.GetBool(dict, "b"), ServerUtils.GetBool(dict, "missing", true)),
            Is.EqualTo((false, true, true))
        );
        Assert.That(
            (ServerUtils.GetLong(dict, "missing", 7), ServerUtils.GetLong(dict, "t", 7), ServerUtils.GetUlong(dict, "big")),
            Is.EqualTo((7L, 0L, ulong.MaxValue))
        );
        Assert.That(ServerUtils.GetFloat(dict, "d"), Is.EqualTo(3.5f));
        Session.Log.Expect("ServerUtils.GetFloat error!");
        Assert.That(ServerUtils.GetFloat(dict, "n"), Is.Zero);
        Assert.That(((Dictionary<string, object?>)dict["o"]!)["x"], Is.EqualTo(new object[] { 1L, "a" }));
    }

    [Test]
    public void DefaultsAreNotWritten()
    {
        var dict = new Dictionary<string, object?>
        {
            ["a"] = 1,
            ["b"] = true,
            ["c"] = "x",
        };
        ServerUtils.SendInt(dict, "a", 0);
        ServerUtils.SendBool(dict, "b", false);
        ServerUtils.SendString(dict, "c", "");
        Assert.That((dict.Count, ServerUtils.DictToString(dict)), Is.EqualTo((0, "")));
        ServerUtils.SendString(dict, "name", "Éléa < 3");
        Assert.That(ServerUtils.DictToString(dict), Is.EqualTo("""{"name":"Éléa < 3"}"""));
    }

    [Test]
    public void PositionsRoundTripThroughStrings()
    {
        var dict = ServerUtils.ToDict(new Vector2(1.5f, -2));
        Assert.That((dict["x"], dict["y"]), Is.EqualTo(("1.50", "-2.00")));
        Assert.That(ServerUtils.ToVector2(Json.Write(dict)), Is.EqualTo(new Vector2(1.5f, -2)));
        Assert.That(ServerUtils.ToVector2("{}"), Is.EqualTo(Vector2.Zero));
        Assert.That(ServerUtils.ToStringList([-1]), Is.EqualTo(new[] { "18446744073709551615" }));
    }

    [Test]
    public void ColoursAndShapes()
    {
        Assert.That(
            (UExt.HtmlColor("#FF0000"), UExt.HtmlColor("lime"), UExt.HtmlColor("nothing")),
            Is.EqualTo((new Color(1, 0, 0), new Color(0, 1, 0), Color.Clear))
        );
        Vector3[] square = [new(0, 0, 0), new(1, 0, 0), new(1, 0, 1), new(0, 0, 1)];
        Assert.That(
            (
                UExt.IsInPolygon(new(0, 9, 0.5f), square),
                UExt.IsInPolygon(new(1, 9, 0.5f), square),
                UExt.IsInPolygon(new(0.5f, 0, 0.5f), [])
            ),
            Is.EqualTo((true, false, false))
        );
        Assert.That(new Vector2(1, 0).ToAngleDeg(), Is.EqualTo(90).Within(0.001));
    }
}
