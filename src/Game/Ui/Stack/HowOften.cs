namespace Zuvivi.Ui;

/// <summary>How often a panel opens by itself.</summary>
public enum HowOften
{
    /// <summary>Its feature remembers what was shown.</summary>
    WhenDue,

    OnceARun,
    OnceADay,
    TwiceADay,
    OnceAWeek,

    /// <summary>Once on this computer.</summary>
    Once,
}
