using System.Globalization;

namespace Zuvivi.DevTools;

/// <summary>Converts typed words into the values that commands take.</summary>
public static class CommandArguments
{
    /// <summary>Vectors, colours and rectangles are numbers between commas; a switch is true, false or an integer.</summary>
    /// <returns>Null when the text doesn't fit the type.</returns>
    public static object? ParseStringToObject(Type type, string argument)
    {
        if (type == typeof(string))
            return argument;
        int? whole = int.TryParse(argument, CultureInfo.InvariantCulture, out int number) ? number : null;
        if (type == typeof(bool))
            return bool.TryParse(argument, out bool flag) ? flag
                : whole is null ? null
                : whole != 0;
        if (type == typeof(int))
            return whole;
        if (type == typeof(long))
            return long.TryParse(argument, CultureInfo.InvariantCulture, out long large) ? large : null;
        if (type == typeof(double))
            return Number(argument);
        var parts = Array.ConvertAll(argument.Split(','), static part => (float?)Number(part));
        return parts switch
        {
            [{ } x] when type == typeof(float) => x,
            [{ } x, { } y] when type == typeof(Vector2) => new Vector2(x, y),
            [{ } x, { } y, { } z] when type == typeof(Vector3) => new Vector3(x, y, z),
            [{ } x, { } y, { } z, { } w] when type == typeof(Vector4) => new Vector4(x, y, z, w),
            [{ } x, { } y, { } z, { } w] when type == typeof(Quaternion) => new Quaternion(x, y, z, w),
            [{ } r, { } g, { } b, { } a] when type == typeof(Color) => new Color(r, g, b, a),
            [{ } x, { } y, { } width, { } height] when type == typeof(Rect) => new Rect(x, y, width, height),
            _ => null,
        };
    }

    private static double? Number(string text) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out double number) && double.IsFinite(number)
            ? number
            : null;
}
