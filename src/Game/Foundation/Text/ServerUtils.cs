using System.Globalization;

namespace Zuvivi.Foundation;

/// <summary>Lenient reads and sparse writes of JSON dictionaries: a missing key reads as the default, a default isn't written.</summary>
public static partial class ServerUtils
{
    public static string GetString(IDictionary<string, object?>? dict, string key, string defaultValue = "")
    {
        try
        {
            return Find(dict, key, out var value) ? Json.TextOf(value) ?? defaultValue : defaultValue;
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "ServerUtils.GetString error!");
            return defaultValue;
        }
    }

    public static int GetInt(IDictionary<string, object?>? dict, string key, int defaultValue = 0) =>
        Find(dict, key, out var value) ? UExt.Int32(value) : defaultValue;

    public static long GetLong(IDictionary<string, object?>? dict, string key, long defaultValue = 0) =>
        Find(dict, key, out var value) ? ToLong(Json.TextOf(value)) : defaultValue;

    public static ulong GetUlong(IDictionary<string, object?>? dict, string key) =>
        Find(dict, key, out var value) ? ToULong(Json.TextOf(value)) : 0;

    public static float GetFloat(IDictionary<string, object?>? dict, string key)
    {
        if (!Find(dict, key, out var value))
            return 0;
        if (value is null)
        {
            MyDebug.LogErrorSp("ServerUtils.GetFloat error!");
            return 0;
        }
        return UExt.Float(value);
    }

    /// <summary>Throws for any value that isn't a boolean.</summary>
    public static bool GetBool(IDictionary<string, object?>? dict, string key, bool defaultValue = false) =>
        Find(dict, key, out var value) ? value is not null && (bool)value : defaultValue;

    public static void SendString(IDictionary<string, object?> dict, string key, string? value) =>
        Send(dict, key, value, value.IsNullOrEmpty());

    public static void SendInt(IDictionary<string, object?> dict, string key, int value) => Send(dict, key, value, value == 0);

    public static void SendBool(IDictionary<string, object?> dict, string key, bool value) => Send(dict, key, value, !value);

    public static long ToLong(string? value) =>
        long.TryParse(value, NumberStyles.Integer, CultureInfo.InvariantCulture, out long number) ? number : 0;

    public static ulong ToULong(string? value) =>
        ulong.TryParse(value, NumberStyles.Integer, CultureInfo.InvariantCulture, out ulong number) ? number : 0;

    /// <summary>A text that is no number throws; an empty one is 0.</summary>
    public static float ToFloat(string? value) =>
        value.IsNullOrEmpty() ? 0 : float.Parse(value, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture);

    public static Dictionary<string, object?> ToDict(Vector2 pos) => new() { ["x"] = Fixed(pos.X), ["y"] = Fixed(pos.Y) };

    public static Dictionary<string, object?> ToDict(Vector3 pos) =>
        new()
        {
            ["x"] = Fixed(pos.X),
            ["y"] = Fixed(pos.Y),
            ["z"] = Fixed(pos.Z),
        };

    public static Vector2 ToVector2(string posStr)
    {
        var dict = Json.ReadDict(posStr);
        return new Vector2(GetFloat(dict, "x"), GetFloat(dict, "y"));
    }

    public static Vector3 ToVector3(string posStr)
    {
        var dict = Json.ReadDict(posStr);
        return new Vector3(GetFloat(dict, "x"), GetFloat(dict, "y"), GetFloat(dict, "z"));
    }

    public static List<string> ToStringList(List<ulong>? list) =>
        list is null ? [] : list.ConvertAll(number => number.ToString(CultureInfo.InvariantCulture));

    /// <summary>Negative numbers are written as unsigned 64-bit values.</summary>
    public static List<string> ToStringList(List<int>? list) =>
        list is null ? [] : list.ConvertAll(number => unchecked((ulong)number).ToString(CultureInfo.InvariantCulture));

    /// <summary>The dictionary as JSON; an empty one is an empty text.</summary>
    public static string DictToString(IDictionary<string, object?>? dict)
    {
        if (dict.IsNullOrEmpty())
            return "";
        try
        {
            return Json.Write(dict);
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "ServerUtils.DictToString error!");
            return "";
        }
    }

    private static bool Find(IDictionary<string, object?>? dict, string key, out object? value)
    {
        value = null;
        return dict is not null && dict.TryGetValue(key, out value);
    }

    private static void Send(IDictionary<string, object?> dict, string key, object? value, bool isDefault)
    {
        if (isDefault)
            dict.Remove(key);
        else
            dict[key] = value;
    }

    private static string Fixed(float value) => value.ToString("F2", CultureInfo.InvariantCulture);
}
