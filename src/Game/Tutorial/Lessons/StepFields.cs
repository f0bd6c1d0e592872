using System.Globalization;

namespace Zuvivi.Tutorial;

/// <summary>Reads a step's parameters from its dictionary, or writes them into one. Absent keys read as 0, false or empty.</summary>
public sealed class StepFields(Dictionary<string, object?> dict, bool isWriting)
{
    public void Map(string key, ref string value) => Map(key, ref value, static loose => Json.TextOf(loose) ?? "", value);

    public void Map(string key, ref float value) => Map(key, ref value, Number, value);

    public void Map(string key, ref int value) => Map(key, ref value, static loose => (int)Number(loose), value);

    public void Map(string key, ref bool value) => Map(key, ref value, Flag, value);

    public void Map(string key, ref Vector3 value) =>
        Map(
            key,
            ref value,
            Vector,
            new Dictionary<string, object?>
            {
                ["x"] = value.X.ToString("0.00", CultureInfo.InvariantCulture),
                ["y"] = value.Y.ToString("0.00", CultureInfo.InvariantCulture),
                ["z"] = value.Z.ToString("0.00", CultureInfo.InvariantCulture),
            }
        );

    public void Map(string key, ref List<StepPausePoint> value) =>
        Map(
            key,
            ref value,
            static loose =>
                Objects(loose)
                    .ConvertAll(static point => new StepPausePoint(
                        (int)Number(point.GetValueOrDefault("Step")),
                        Json.TextOf(point.GetValueOrDefault("HighLightPoint")) ?? ""
                    )),
            value.ConvertAll(static point => new Dictionary<string, object?>
            {
                ["Step"] = point.Step,
                ["HighLightPoint"] = point.HighLightPoint,
            })
        );

    /// <summary>A JSON array of objects, or a string that holds one.</summary>
    public static List<Dictionary<string, object?>> Objects(object? loose) =>
        loose is null or "" ? [] : Json.Read<List<Dictionary<string, object?>>>(loose as string ?? Json.Write(loose)) ?? [];

    public static bool Flag(object? loose) => loose is true || bool.TryParse(loose as string, out bool flag) && flag;

    private static float Number(object? loose) =>
        float.TryParse(Convert.ToString(loose, CultureInfo.InvariantCulture), CultureInfo.InvariantCulture, out float number) ? number : 0;

    private static Vector3 Vector(object? loose)
    {
        var axes = loose is null or "" ? [] : loose as Dictionary<string, object?> ?? Json.ReadDict(loose as string ?? Json.Write(loose));
        return new Vector3(Number(axes.GetValueOrDefault("x")), Number(axes.GetValueOrDefault("y")), Number(axes.GetValueOrDefault("z")));
    }

    private void Map<T>(string key, ref T value, Func<object?, T> read, object? written)
    {
        if (isWriting)
            dict[key] = written;
        else
            value = read(dict.GetValueOrDefault(key));
    }
}
