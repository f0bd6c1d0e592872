namespace Zuvivi.Presentation;

/// <summary>What a player of sounds is doing.</summary>
public enum AudioStateID
{
    NotStarted = 0,
    PlayingNormally = 1,
    Paused = 2,
    FadingIn = 3,
    FadingOut = 4,
    Finished = 5,
}
