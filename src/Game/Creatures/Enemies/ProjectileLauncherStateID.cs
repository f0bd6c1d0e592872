namespace Zuvivi.Creatures;

/// <summary>How far a launcher is with its next shot.</summary>
public enum ProjectileLauncherStateID
{
    Off = 0,
    Reloading = 1,
    RoundChambered = 2,
}
