namespace Zuvivi.Worlds;

/// <summary>Steps of starting a level again.</summary>
public enum ResettingStateID
{
    NONE = 0,
    StartReset = 1,
    PauseBeforeExit = 2,
    ResetAndExit = 3,
}
