namespace Zuvivi.Presentation;

/// <summary>What an arrow points at.</summary>
public enum HelpArrowTypeID
{
    ExitLevel = 1,
    ScrollLock = 7,
}
