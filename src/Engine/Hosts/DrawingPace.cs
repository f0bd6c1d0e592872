namespace Zuvivi.Engine;

/// <summary>Decides which frames are drawn: none in a minimised window, fewer while the game loads or the player isn't using it.</summary>
internal sealed class DrawingPace
{
    private const double SecondsBetweenIdlePictures = 0.2;
    private const double SecondsBetweenLoadingPictures = 0.08;

    // A window without the focus still gets the pointer and the wheel.
    private const double SecondsAwakeAfterInput = 1;

    // Whoever hasn't touched anything for so long only watches, or is away: half the pictures will do.
    private const double SecondsUntilWatching = 60;
    private const double SecondsBetweenWatchedPictures = 1 / 31.0;

    private double sinceDrawn;
    private double sinceInput;

    public void NoteInput() => sinceInput = 0;

    /// <param name="seconds">Time since the last frame.</param>
    public bool Draws(double seconds, bool isMinimized, bool isFocused, bool isLoading = false)
    {
        sinceDrawn += seconds;
        sinceInput += seconds;
        double pause =
            isLoading ? SecondsBetweenLoadingPictures
            : sinceInput < SecondsAwakeAfterInput ? 0
            : !isFocused ? SecondsBetweenIdlePictures
            : sinceInput < SecondsUntilWatching ? 0
            : SecondsBetweenWatchedPictures;
        if (isMinimized || sinceDrawn < pause)
            return false;
        sinceDrawn = 0;
        return true;
    }
}
