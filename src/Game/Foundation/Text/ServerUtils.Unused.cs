using System.Globalization;

namespace Zuvivi.Foundation;

// The game itself doesn't call these.
public static partial class ServerUtils
{
    public static DateTime ToDate(string? value) =>
        DateTime.TryParse(value, CultureInfo.InvariantCulture, out var date) ? date : DateTime.MinValue;
}
