namespace Zuvivi.Tests;

public sealed class DrawingPaceTests
{
    [TestCase(false, true, false, ExpectedResult = 50)]
    [TestCase(false, false, false, ExpectedResult = 5)]
    [TestCase(false, false, true, ExpectedResult = 50)]
    [TestCase(true, true, true, ExpectedResult = 0)]
    public int FramesDrawnOfFifty(bool isMinimized, bool isFocused, bool hasInput)
    {
        var pace = new DrawingPace();
        pace.Draws(5, isMinimized, isFocused);
        if (hasInput)
            pace.NoteInput();
        return Enumerable.Range(0, 50).Count(_ => pace.Draws(hasInput ? 0.01 : 0.021, isMinimized, isFocused));
    }
}
