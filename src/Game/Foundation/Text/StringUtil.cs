using System.Globalization;

namespace Zuvivi.Foundation;

/// <summary>String helpers.</summary>
public static class StringUtil
{
    /// <summary>The number that follows a key, up to the end of the string; −1 when there is none.</summary>
    public static float GetFloatAfterkeyStr(string str, string keyStr)
    {
        int at = str.IndexOf(keyStr, StringComparison.Ordinal);
        return at >= 0 && float.TryParse(str.AsSpan(at + keyStr.Length), NumberStyles.Float, CultureInfo.InvariantCulture, out float number)
            ? number
            : -1;
    }

    /// <summary>Reads a JSON object; an empty text gives an empty dictionary.</summary>
    public static Dictionary<string, object?> ToDict(string? json) => json.IsNullOrEmpty() ? [] : Json.ReadDict(json);
}
