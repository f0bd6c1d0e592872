namespace Zuvivi.Worlds;

public sealed partial class Globals
{
    /// <summary>Noise between -1 and 1 that is the same for the same seed.</summary>
    public static float IntegerNoise(int seed)
    {
        unchecked
        {
            int n = seed ^ (seed >> 13);
            int m = (n * (n * n * 60493 + 19990303) + 1376312589) & 0x7fffffff;
            return (float)(1 - m / 1073741824.0);
        }
    }

    /// <summary>The same noise, smooth between integers.</summary>
    public static float CoherentNoise(float seed)
    {
        float floor = MathF.Floor(seed);
        int i = Cut(floor);
        float s = SCurve_Quintic(seed - floor);
        return (1 - s) * IntegerNoise(i) + s * IntegerNoise(unchecked(i + 1));
    }

    public static float SCurve_Cubic(float x) => x * x * (3 - 2 * x);

    public static float SCurve_Quintic(float x) => x * x * x * (x * (x * 6 - 15) + 10);

    public static float Lerp(float a, float b, float weight) => b * weight + (1 - weight) * a;

    public static double LerpDouble(double a, double b, double weight) => b * weight + (1 - weight) * a;

    public static bool IsEven(int num) => (num & 1) == 0;

    public static bool IsOdd(int num) => (num & 1) == 1;

    /// <summary>The fractional part.</summary>
    public static float GetRemainder(float f) => MathF.Abs(f) - MathF.Floor(MathF.Abs(f));

    public static bool IsFloatNearZero(float f) => f is > -k_FloatPrecision and < k_FloatPrecision;

    /// <summary>Cuts a number after so many decimals.</summary>
    public static float Truncate(float f, int decimalPlaces)
    {
        int p = Cut(Math.Pow(10, decimalPlaces));
        return (float)Cut(f * p) / p;
    }

    /// <summary>Gives a number's text so many decimals, cut or filled with zeros.</summary>
    public static string TruncateFloatString(string f, int truncateToNumDecimals)
    {
        if (!f.Contains('.', StringComparison.Ordinal))
            f += ".0";
        int end = f.LastIndexOf('.') + 1 + truncateToNumDecimals;
        return f.Length > end ? f[..end] : f.PadRight(end, '0');
    }

    public static string FormatWithCommas(int number) => NumberText.Grouped(number);

    public static string GetRepeatedCharacterString(char c, int timesToRepeat) => new(c, Math.Max(timesToRepeat, 0));

    public static string StripPathToFilename(string filepath)
    {
        if (filepath.EndsWith('/'))
        {
            GuiManager.ErrorMessage("Trying to use StripPathToFilename() on a string where the last character is a '/', which is awkward."
                + " I choose not to make this string a part of my reality: " + filepath);
            return filepath;
        }
        return filepath[(filepath.LastIndexOf('/') + 1)..];
    }

    public static string StripExtensionFromFilename(string filename) =>
        filename.LastIndexOf('.') is var point and >= 0 ? filename[..point] : filename;

    public static string StripPathAndFileExtension(string filepath) => StripExtensionFromFilename(StripPathToFilename(filepath));

    public static string BetterEscapeURL(string url) => Uri.EscapeDataString(url);

    /// <summary>Whole days since a date.</summary>
    public static int DaysAgo(DateTime dateInPast) => (int)(NetworkHelper.ServerUtc - dateInPast).TotalDays;

    public static string GetStackTrace() => Environment.StackTrace;

    public static Vector3 Vec3(Vector2 vector) => new(vector, 0);

    public static Vector2 Vec2(Vector3 vector) => new(vector.X, vector.Y);

    public static void GarbageCollect()
    {
    }

    public static void SendFeedbackEmail_General(string emailSubject)
    {
    }

    public static void SendFeedbackEmail_Negative()
    {
    }
}
