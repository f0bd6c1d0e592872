namespace Zuvivi.App;

// The game itself doesn't call these.
/// <summary>Names and values of enumerations.</summary>
public static class CommonUtils
{
    public static string? EnumToString(Enum? value, bool toLower) => toLower ? value?.ToString().ToLowerInvariant() : value?.ToString();

    public static T ParseEnum<T>(string text)
        where T : struct, Enum => Enum.Parse<T>(text, ignoreCase: true);
}
