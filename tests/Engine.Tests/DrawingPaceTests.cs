namespace Zuvivi.Tests;

public sealed class DrawingPaceTests
{
    [TestCase(false, true, false, 5, ExpectedResult = 50)]
    [TestCase(false, true, false, 100, ExpectedResult = 25)]
    [TestCase(false, true, true, 100, ExpectedResult = 50)]
    [TestCase(false, false, false, 5, ExpectedResult = 5)]
    [TestCase(false, false, true, 5, ExpectedResult = 50)]
    [TestCase(true, true, true, 5, ExpectedResult = 0)]
    public int FramesDrawnOfFifty(bool isMinimized, bool isFocused, bool hasInput, double secondsBefore)
    {
        var pace = new DrawingPace();
        pace.Draws(secondsBefore, isMinimized, isFocused);
        if (hasInput)
            pace.NoteInput();
        return Enumerable.Range(0, 50).Count(_ => pace.Draws(hasInput ? 0.01 : 0.021, isMinimized, isFocused));
    }
}
