namespace Zuvivi.Foundation;

// Numbers and texts.
public static partial class Tools
{
    public static bool IntToBool(int value) => value > 0;

    public static int BoolToInt(bool state) => state ? 1 : 0;

    public static bool FloatEqual(float l, float r, float inacc) => Math.Abs(l - r) < inacc;

    public static bool FloatBigger(float l, float r, float inacc) => l - r > inacc;

    /// <summary>A difference of exactly the tolerance is neither.</summary>
    public static bool FloatBiggerOrEqual(float l, float r, float inacc) => FloatBigger(l, r, inacc) || FloatEqual(l, r, inacc);

    /// <summary>Both above or both below 0.</summary>
    public static bool FloatFlagEqual(float l, float r) => l > 0 && r > 0 || l < 0 && r < 0;

    public static void Swap(ref int p1, ref int p2) => (p1, p2) = (p2, p1);

    /// <summary>0 when x is the greatest, 1 when it is the least, else 2.</summary>
    public static int GetVectorDir(Vector3 vector) =>
        vector.X > vector.Y && vector.X > vector.Z ? 0 : vector.Y > vector.X && vector.Z > vector.X ? 1 : 2;

    /// <summary>Whether, on the ground, a point lies left of a line. Both run from the line's beginning.</summary>
    public static bool checkPointOnTheLeftOFLine(Vector3 A_B, Vector3 A_P) => A_B.X * A_P.Z - A_B.Z * A_P.X < 0;

    public static int getClosedValueInList(IReadOnlyList<float> lists, float targetValue)
    {
        int closest = 0;
        for (int i = 1; i < lists.Count; i++)
            if (Math.Abs(lists[i] - targetValue) < Math.Abs(lists[closest] - targetValue))
                closest = i;
        return closest;
    }

    public static bool IntArraryContainsValue(int[]? arrary, int targetValue) => arrary?.Contains(targetValue) == true;

    /// <summary>The greatest common divisor; 0 when one of the numbers is 0.</summary>
    public static int gcd(int a, int b)
    {
        if (a == 0 || b == 0)
            return 0;
        while (true)
        {
            int rest = b == -1 ? 0 : a % b;
            if (rest == 0)
                return b;
            (a, b) = (b, rest);
        }
    }

    /// <summary>The least common multiple; 0 when one of the numbers is 0.</summary>
    public static int lcm(int a, int b) => gcd(a, b) switch
    {
        0 => 0,
        -1 => unchecked(-(a * b)),
        var divisor => unchecked(a * b) / divisor,
    };

    public static int lcm(List<int> value) => value.Aggregate(lcm);

    public static void CombineArray<T>(T[] array1, T[] array2, out T[] target) => target = [.. array1, .. array2];

    public static string getNumPartFromString(string str) => string.Concat(str.Where(char.IsAsciiDigit));

    public static string getLetterPartFromString(string str) => string.Concat(str.Where(c => !char.IsAsciiDigit(c)));

    /// <summary>URL-encodes a string.</summary>
    public static string EncodeParams(string input) =>
        NorvikSdk.EncodeParams(input).Replace('+', '-').Replace('/', '_').Replace("=", "", StringComparison.Ordinal);
}
