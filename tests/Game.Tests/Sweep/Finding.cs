namespace Zuvivi.Tests.Sweep;

internal enum Flaw
{
    Error,
    NoScene,
    RawTerm,
    SmallText,
    OutsideFrame,
    NoTap,
    CloseButton,
    Escape,
    LeftObjects,
    LeftSubscriptions,
    LeftRoutines,
}

/// <summary>One thing that the sweep found wrong.</summary>
/// <param name="Path">The widget's path, or the name of what else is wrong.</param>
/// <param name="When">Language and screen size.</param>
internal sealed record Finding(Flaw Flaw, string Path, string Detail, string When = "");
