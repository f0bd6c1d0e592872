namespace Zuvivi.Engine;

/// <summary>Decides which frames are drawn: none in a minimised window, fewer while the game loads or the player isn't using it.</summary>
internal sealed class DrawingPace
{
    private const double SecondsBetweenIdlePictures = 0.2;
    private const double SecondsBetweenLoadingPictures = 0.08;

    // A window without the focus still gets the pointer and the wheel.
    private const double SecondsAwakeAfterInput = 1;

    private double sinceDrawn, sinceInput;

    public void NoteInput() => sinceInput = 0;

    /// <param name="seconds">Time since the last frame.</param>
    public bool Draws(double seconds, bool isMinimized, bool isFocused, bool isLoading = false)
    {
        sinceDrawn += seconds;
        sinceInput += seconds;
        if (isLoading && sinceDrawn < SecondsBetweenLoadingPictures)
            return false;
        if (isMinimized || !(isFocused || sinceInput < SecondsAwakeAfterInput || sinceDrawn >= SecondsBetweenIdlePictures))
            return false;
        sinceDrawn = 0;
        return true;
    }
}
