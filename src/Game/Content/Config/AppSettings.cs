using System.Runtime.InteropServices;

namespace Zuvivi.Content;

/// <summary>The app's constants and the system's locale.</summary>
public static partial class AppSettings
{
    private const string defaultLocale = "en_US";
    private const int longestLocale = 85;

    public static string version => "pelvaro.tidewhistle";

    /// <summary>Language and country of the computer, such as "en_US".</summary>
    public static string CurrentLocale =>
        Parse(Environment.GetEnvironmentVariable("LC_ALL"))
        ?? Parse(Environment.GetEnvironmentVariable("LANG"))
        ?? Parse(OperatingSystem.IsWindows() ? OfWindows() : Application.Language)
        ?? defaultLocale;

    // "de_DE.UTF-8" and "de-DE" are both known; "C" names no country.
    private static string? Parse(string? locale)
    {
        string name = (locale ?? "").Split('.', '@')[0].Replace('-', '_');
        return name.Split('_') is [{ Length: 2 or 3 } language, .., { Length: 2 } country]
            ? $"{language.ToLowerInvariant()}_{country.ToUpperInvariant()}"
            : null;
    }

    private static string OfWindows()
    {
        var name = new char[longestLocale];
        int length = GetUserDefaultLocaleName(name, name.Length);
        return length > 1 ? new string(name, 0, length - 1) : "";
    }

    [DllImport("kernel32.dll", CharSet = CharSet.Unicode)]
    private static extern int GetUserDefaultLocaleName([Out] char[] name, int length);
}
