namespace Zuvivi.Tests.Events;

public sealed class PointLadderTests
{
    private static readonly PointLadder ladder = new(
        [5, 10, 15, 20, 30, 40, 50, 60, 70, 80],
        new()
        {
            ["first"] = 5,
            ["high"] = 30,
            ["highToo"] = 30,
            ["low"] = 15,
            ["top"] = 99,
            ["last"] = 99,
        }
    );

    [TestCase(0, 0, 0, 5, "")]
    [TestCase(4, 0, 4, 5, "")]
    [TestCase(5, 1, 0, 10, "first")]
    [TestCase(29, 2, 14, 15, "low")]
    [TestCase(30, 3, 0, 20, "high")]
    [TestCase(379, 9, 79, 80, "last")]
    [TestCase(500, 10, 120, 80, "last")]
    public void ATotalGivesLevelRestAndTip(int total, int level, int rest, int needed, string tip) =>
        Assert.That(
            (ladder.GetPointLevel(total), ladder.GetLevelNum(total), ladder.GetLevelPoint(level + 1), ladder.GetTomTip(total)),
            Is.EqualTo((level, rest, needed, tip))
        );
}
