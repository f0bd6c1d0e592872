namespace Zuvivi.Tests.App;

public sealed class PeriodTests : GameTest
{
    private static readonly double[] wrongClocks = [1 / 24.0, 23 / 24.0, 3, 20, 40, -3, -20, -60];

    private readonly Random random = new(7);
    private DateTime clock;

    /// <summary>
    /// Players come every day or stay away for weeks, their clocks go wrong and are set right, and in between they buy. Where a time away
    /// and a wrong clock look the same, more may be lost.
    /// </summary>
    [Test]
    public void WhatIsPaidForLastsAsLongAsItShouldAndEachWrongDateTakesADayAtMost()
    {
        clock = Clock.UtcNow;
        var lost = new List<(int Changes, double Days)>();
        for (int player = 0; player < 1000; player++)
            lost.Add(Play(random.Next(3) * 0.15, random.Next(3) * 0.07));
        Assert.That(lost.Where(static player => player.Changes == 0).Max(static player => player.Days), Is.Zero.Within(0.01));
        Assert.That(lost.Count(static player => player.Days > Math.Max(player.Changes, 0.01)), Is.LessThan(10));
    }

    /// <summary>Five days of something, bought after the first steps of the clock.</summary>
    [TestCase(5, new double[] { -10, 5, 4 }, new double[] { 10 }, TestName = "bought on an earlier date, after some times away there")]
    [TestCase(
        5,
        new double[] { 30, 7, 7, -10 },
        new double[] { 10 },
        TestName = "bought on an earlier date, some weeks after a long time away"
    )]
    [TestCase(5, new double[] { 40 }, new double[] { -37, -3 }, TestName = "bought on a later date, and set right in two steps")]
    [TestCase(
        0,
        new double[] { 3650, 1.5, -3650.5 },
        new double[] { 3, 3 },
        TestName = "bought on the right date, ten years before which the clock was once"
    )]
    public void WhatIsPaidForIsLeftOnceTheDateIsRight(int left, double[] before, double[] after)
    {
        ServerDate.Tell(clock = Clock.UtcNow);
        PeriodRecorder.Instance.Follow();
        Array.ForEach(before, Move);
        PeriodRecorder.Instance.Extend("any", TimeSpan.FromDays(5));
        PeriodRecorder.Instance.Follow();
        Array.ForEach(after, Move);
        Assert.That(Math.Max(PeriodRecorder.Instance.Left("any").TotalDays, 0), Is.EqualTo(left).Within(1.01));

        void Move(double days)
        {
            ServerDate.Tell(clock += TimeSpan.FromDays(days));
            PeriodRecorder.Instance.Follow();
        }
    }

    /// <summary>Three days, and what an older version has noted of them.</summary>
    [TestCase(1, 0, 0, 1.5)]
    [TestCase(5, 0, 0, -2.5)]
    [TestCase(6, 5, 2, -0.5)]
    [TestCase(-59, 0, 0, 1.5)]
    public void APeriodOfAnOlderSaveIsLeftAsItWas(double away, double leap, double leapCost, double left)
    {
        ServerDate.Tell(Clock.UtcNow);
        string old = Json.Write(
            new
            {
                Date = Clock.UtcNow,
                Periods = new
                {
                    any = new
                    {
                        Length = Days(3),
                        Spent = Days(0.5),
                        Away = Days(away),
                        Nights = Days(1),
                        Leap = Days(leap),
                        LeapCost = Days(leapCost),
                        HasBegun = true,
                    },
                },
            }
        );
        PeriodRecorder.Instance.OnDataLoad(
            new() { [PeriodRecorder.recordKey] = Json.Write(new Dictionary<string, object?> { ["book"] = old }) }
        );
        Assert.That(PeriodRecorder.Instance.Left("any").TotalDays, Is.EqualTo(left).Within(0.01));

        static TimeSpan Days(double days) => TimeSpan.FromDays(days);
    }

    private (int Changes, double Lost) Play(double oftenAway, double oftenWrong)
    {
        PeriodRecorder.Instance.OnDataLoad([]);
        ServerDate.Tell(clock);
        var (changes, error, left, lost) = (0, 0.0, 0.0, 0.0);
        for (int visit = 0; visit < 30; visit++)
        {
            double before = error;
            if (random.NextDouble() < (error == 0 ? oftenWrong : 0.5))
                error = error == 0 || random.Next(4) == 0 ? wrongClocks[random.Next(wrongClocks.Length)] : 0;
            changes += error == before ? 0 : 1;
            double away = random.NextDouble() * (random.NextDouble() < oftenAway ? 20 : 0.95);
            clock += TimeSpan.FromDays(away + error - before);
            ServerDate.Tell(clock);
            left = Math.Max(left - away, 0);
            if (random.Next(6) == 0)
            {
                int days = random.Next(2) == 0 ? 3 : 30;
                PeriodRecorder.Instance.Extend("any", TimeSpan.FromDays(days));
                left += days;
            }
            double difference = left - Math.Max(PeriodRecorder.Instance.Left("any").TotalDays, 0);
            if (error == 0)
                lost = Math.Max(lost, changes == 0 ? Math.Abs(difference) : difference);
        }
        return (changes, lost);
    }
}
