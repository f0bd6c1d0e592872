using System.Globalization;
using System.Text.Json.Nodes;
using Zuvivi.Publisher;

namespace Zuvivi.Tests;

public sealed class RankingTests
{
    private static readonly Dictionary<string, string> content = new()
    {
        ["rivals.json"] =
            $$$"""{"names":[{{{string.Join(',', Enumerable.Range(0, 30).Select(static i => $"\"Camp {i}\""))}}}],"kinds":{"Event":{"score":4500,"rewards":"Places"} } }""",
        ["remote.json"] = """{"Places":{"Bees":{"1":"gems,30","10,4":"gems,10","11,19":"gems,5"},"Tea":{"1":"gems,99"}}}""",
    };

    [Test]
    public void RivalsRiseByTheHourAndLeaveNinthPlaceToTheNormalScore()
    {
        using var bench = new Bench(content: content);
        string request = Request(bench, "Bees");
        Upload(bench, "Bees", Join(bench, request), 4500);
        var before = Scores();
        for (int hour = 0; hour < 71; hour++)
        {
            bench.Frame(3600);
            var now = Scores();
            Assert.That(now.All(one => one.Value >= before[one.Key]) && now.Values.Sum() > before.Values.Sum(), Is.True, $"hour {hour}");
            before = now;
        }
        Assert.That((before.Count, before.Values.Count(static score => score > 4500)), Is.EqualTo((20, 8)));

        Dictionary<string, int> Scores() =>
            Ask(bench, "eventrank-get_group_list", request)["data"]!
                .AsObject()
                .ToDictionary(
                    static one => $"{one.Value!["uid"]}",
                    static one => int.Parse($"{one.Value!["score"]}", CultureInfo.InvariantCulture)
                );
    }

    [Test]
    public void SomeRivalsFinishWhatHasAnEndAndNobodyGetsBeyondIt()
    {
        var capped = new Dictionary<string, string>(content)
        {
            ["rivals.json"] = content["rivals.json"].Replace("\"score\":4500", "\"score\":4500,\"most\":6300", StringComparison.Ordinal),
        };
        using var bench = new Bench(content: capped);
        string request = Request(bench, "Bees");
        Join(bench, request);
        bench.Frame(71 * 3600);
        var scores = Ask(bench, "eventrank-get_group_list", request)["data"]!
            .AsObject()
            .Select(static one => int.Parse($"{one.Value!["score"]}", CultureInfo.InvariantCulture))
            .ToList();
        Assert.That((scores.Max(), scores.Count(static score => score == 6300)), Is.EqualTo((6300, 3)));
    }

    [Test]
    public void NowAndThenSomebodyIsDoneBeforeTheSecondEveningEnds()
    {
        var kind = new RankKind
        {
            Score = 220,
            Most = 300,
            Haste = 0.8,
        };
        var rivals = new Rivals([.. Enumerable.Range(0, 30).Select(static i => $"Camp {i}")], 19, static name => name);
        var begin = new DateTime(2027, 1, 3, 12, 0, 0, DateTimeKind.Utc);
        Assert.That(
            Enumerable
                .Range(0, 60)
                .Count(run =>
                    rivals
                        .At(begin.AddHours(34), new RankGroup { Id = $"g{run}", End = begin.AddHours(72) }, kind)
                        .Any(static one => one.Score == 300)
                ),
            Is.InRange(10, 35)
        );
    }

    [TestCase(9000, 30)]
    [TestCase(4500, 10)]
    [TestCase(600, 5)]
    [TestCase(10, 0)]
    public void APlaceIsPaidOnceByTheScoreOfItsOwnRun(int score, int gems)
    {
        using var bench = new Bench(content: content);
        string request = Request(bench, "Bees");
        string group = Join(bench, request);
        Upload(bench, "Bees", group, score);
        Upload(bench, "Tea", group, 50000);
        Assert.That(Prizes(bench), Is.Empty);

        bench.Services.ClockShift = TimeSpan.FromDays(4);
        Upload(bench, "Bees", group, 50000);
        int[] paid = gems > 0 ? [gems] : [];
        Assert.That(Prizes(bench), Is.EqualTo(paid));
        Assert.That(Join(bench, Request(bench, "Bees", hours: 300)), Is.Not.EqualTo(group));

        bench.Services.ClockShift = TimeSpan.Zero;
        Upload(bench, "Bees", Join(bench, request), 50000);
        bench.Services.ClockShift = TimeSpan.FromDays(4);
        Assert.That(Prizes(bench), Is.EqualTo(paid));
    }

    [Test]
    public void AnEndedRunCannotBeJoined()
    {
        using var bench = new Bench(content: content);
        Assert.That($"{Ask(bench, "eventrank-try_get_group", Request(bench, "Bees", hours: -1))["result"]}", Is.EqualTo("no"));
    }

    private static string Request(Bench bench, string name, int hours = 72) =>
        $$"""{"uid":"me","eventName":"{{name}}","endTime":"{{new SessionTime(bench.Clock).GetUtcNow().AddHours(hours):u}}"}""";

    private static string Join(Bench bench, string request) => $"{Ask(bench, "eventrank-try_get_group", request)["data"]}";

    private static void Upload(Bench bench, string name, string group, int score) =>
        bench.Call("setFirestore", "event_rank_data", $$"""{"uid":"me","score":{{score}},"groupid":"{{group}}","eventName":"{{name}}"}""");

    private static JsonObject Ask(Bench bench, string function, string request)
    {
        bench.Call("cloudfunction", function, request);
        return Answer(bench);
    }

    private static JsonObject Answer(Bench bench) => JsonNode.Parse(bench.Frame()[^1].Split('|')[1])!.AsObject();

    private static int[] Prizes(Bench bench)
    {
        bench.Call("readFirestore", "user_mails");
        return
        [
            .. Answer(bench)
                .Select(static mail => mail.Value)
                .OfType<JsonObject>()
                .Where(static mail => $"{mail["type"]}" == "default")
                .Select(static mail => (int)mail["gift"]![0]!["num"]!),
        ];
    }
}
