using System.Text.RegularExpressions;

namespace Zuvivi.Ui;

/// <summary>Gives the countdowns on the screen one form, whichever function formatted them.</summary>
public static partial class CountdownText
{
    /// <summary>Turns "1d4h" into "1d 4h".</summary>
    public static string SpaceUnits(this string time) => BetweenUnits().Replace(time, " ");

    [GeneratedRegex(@"(?<=\p{L})(?=\d)")]
    private static partial Regex BetweenUnits();
}
