namespace Zuvivi.Tests.Cloud;

public sealed class TwoComputersTests : CloudGameTest
{
    // A Wednesday before a merge challenge.
    private static readonly DateTime firstDay = new(2027, 3, 3, 8, 0, 0, DateTimeKind.Utc);

    /// <summary>A short piece of what the benchmark "play two-computers" plays.</summary>
    [Test]
    public void AGardenThatMovesGetsWhatItWouldHaveGotOnOneComputer()
    {
        var moved = new TwoComputers(Path.Combine(Folder, "moving"), firstDay).Play("hlh!lLLlh");
        var stayed = new TwoComputers(Path.Combine(Folder, "staying"), firstDay).Play("hhhhhhhh");
        Assert.That(moved, Is.EquivalentTo(stayed));
    }
}
