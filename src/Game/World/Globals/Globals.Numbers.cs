namespace Zuvivi.Worlds;

public sealed partial class Globals
{
    public static float Lerp(float a, float b, float weight) => b * weight + (1 - weight) * a;

    public static bool IsOdd(int num) => (num & 1) == 1;

    /// <summary>The fractional part.</summary>
    public static float GetRemainder(float f) => MathF.Abs(f) - MathF.Floor(MathF.Abs(f));

    /// <summary>Cuts a number after so many decimals.</summary>
    public static float Truncate(float f, int decimalPlaces)
    {
        int p = UExt.Cut(Math.Pow(10, decimalPlaces));
        return (float)UExt.Cut(f * p) / p;
    }

    /// <summary>Gives a number's text so many decimals, cut or filled with zeros.</summary>
    public static string TruncateFloatString(string f, int truncateToNumDecimals)
    {
        if (!f.Contains('.', StringComparison.Ordinal))
            f += ".0";
        int end = f.LastIndexOf('.') + 1 + truncateToNumDecimals;
        return f.Length > end ? f[..end] : f.PadRight(end, '0');
    }

    public static string StripPathToFilename(string filepath)
    {
        if (filepath.EndsWith('/'))
        {
            GuiManager.ErrorMessage(
                "Trying to use StripPathToFilename() on a string where the last character is a '/', which is awkward."
                    + " I choose not to make this string a part of my reality: "
                    + filepath
            );
            return filepath;
        }
        return filepath[(filepath.LastIndexOf('/') + 1)..];
    }

    public static string StripExtensionFromFilename(string filename) =>
        filename.LastIndexOf('.') is var point and >= 0 ? filename[..point] : filename;

    public static string StripPathAndFileExtension(string filepath) => StripExtensionFromFilename(StripPathToFilename(filepath));

    public static string GetStackTrace() => Environment.StackTrace;

    public static Vector2 Vec2(Vector3 vector) => new(vector.X, vector.Y);

    public static void GarbageCollect() { }
}
