namespace Zuvivi.Worlds;

/// <summary>The state of a playing sound.</summary>
public enum AudioStateID
{
    NotStarted = 0,
    PlayingNormally = 1,
    Paused = 2,
    FadingIn = 3,
    FadingOut = 4,
    Finished = 5,
}
