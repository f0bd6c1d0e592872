namespace Zuvivi.Tests.Foundation;

public sealed class ChanceTests : GameTest
{
    [Test]
    public void DrawsFollowTheWeights()
    {
        var list = new WeightedList<string>();
        list.Add("rare", 1);
        list.Add("never", 0);
        list.Add("common", 3, selectTimes: -2);
        for (int i = 0; i < 4000; i++)
            list.GetRandomElementWeighted();
        Assert.That(list.SelectTimeList[1], Is.Zero);
        Assert.That(list.SelectTimeList[0], Is.EqualTo(1000).Within(120));
        Assert.That(list.SelectTimeList.Sum(), Is.EqualTo(4000));
    }

    [Test]
    public void UndrawnElementsComeOnceEach()
    {
        var list = new WeightedList<string>();
        foreach (string name in new[] { "a", "b", "c" })
            list.Add(name, 2);
        list.Add("weightless", 0);
        var drawn = Enumerable.Range(0, 4).Select(_ => list.GetRandomUnSelectElementWeighted()).ToList();
        Assert.That(drawn.Take(3), Is.EquivalentTo(new[] { "a", "b", "c" }));
        Assert.That(drawn[3], Is.Null);
        Assert.That(list.UnSelectCount, Is.EqualTo(1));
    }

    [Test]
    public void ZeroWeightsGiveTheFirstAndAnEmptyListTheDefault()
    {
        var list = new WeightedList<string>();
        Assert.That(list.GetRandomElementWeighted(), Is.Null);
        list.Add("first", 0);
        list.Add("second", 0);
        Assert.That(list.GetRandomElementWeighted(), Is.EqualTo("first"));
        Session.Log.Expect("out of bounds");
        Assert.That(list[2], Is.Null);
    }

    [Test]
    public void WhatWasTakenOutOfTheBagStaysOut()
    {
        var bag = new ChanceBag<string>("steal", 1, "break", 2, "kill", 3);
        var seen = new List<string>();
        Loop.While(
            () => bag.HasElements,
            () =>
            {
                if (bag.RandomPair() is { } pair)
                {
                    seen.Add(pair.Item);
                    bag.Remove(pair);
                }
            }
        );
        Assert.That(seen, Is.EquivalentTo(new[] { "steal", "break", "kill" }));
        Assert.That((bag.Random(), bag.RandomPair()), Is.EqualTo(((string?)null, (ChanceBagPair<string>?)null)));
    }

    [Test]
    public void RandomIntegersIncludeBothBounds()
    {
        var range = new RangeI(2, 5);
        Assert.That(Enumerable.Range(0, 500).Select(_ => range.Random()).Distinct().Order(), Is.EqualTo(new[] { 2, 3, 4, 5 }));
        Assert.That(
            (range.Contains(2), range.Contains(5), range.Midpoint, range.GetValueAtPercentOfRange(0.5f)),
            Is.EqualTo((true, false, 3.5f, 3))
        );
        Assert.That((range.ToReadableString(), new RangeI(4, 4).ToReadableString()), Is.EqualTo(("2-5", "4")));
    }

    [Test]
    public void RangesMeasureAndClamp()
    {
        var range = new RangeF(1, 3);
        Assert.That(
            (range.Contains(3), range.ClampF(5), range.GetPercentOfRangeAtValue(2), range.GetValueAtPercentOfRange(2)),
            Is.EqualTo((true, 3f, 0.5f, 5f))
        );
        Assert.That((range.ToString(), new RangeF(3, 1).GetPercentOfRangeAtValue(2)), Is.EqualTo(("RangeF: (1, 3)", -0.5f)));
        range.ClampMinAt(0);
        Assert.That(range.Min, Is.EqualTo(1));
        range.ClampMinAt(2);
        Assert.That(range.Min, Is.EqualTo(2));

        var box = new UberBounds(0, 4, 0, 2);
        box.CenterOn(10, 10);
        Assert.That((box.Left, box.Right, box.Bottom, box.Top), Is.EqualTo((8f, 12f, 9f, 11f)));
    }
}
