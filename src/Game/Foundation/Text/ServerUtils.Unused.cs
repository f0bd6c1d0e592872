using System.Globalization;

namespace Zuvivi.Foundation;

// Members of the agreed interface that the game itself doesn't use.
public static partial class ServerUtils
{
    public static DateTime ToDate(string? value) =>
        DateTime.TryParse(value, CultureInfo.InvariantCulture, out var date) ? date : DateTime.MinValue;
}
