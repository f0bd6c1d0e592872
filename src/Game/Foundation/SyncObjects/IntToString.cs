using System.Globalization;

namespace Zuvivi.Foundation;

/// <summary>Cached strings of small integers, which are the keys of all sync objects.</summary>
public static class IntToString
{
    private static readonly string[] small = [.. Enumerable.Range(0, 100).Select(Make)];

    public static string Get(int number) => (uint)number < 100 ? small[number] : Make(number);

    private static string Make(int number) => number.ToString(CultureInfo.InvariantCulture);
}
