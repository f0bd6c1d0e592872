namespace Zuvivi.Engine;

/// <summary>
/// Small settings by name: whole numbers, numbers and texts. They count at once and reach the disk with
/// <see cref="Save"/>, which also runs when the game is paused or ends.
/// </summary>
[Pending]
public static class Preferences
{
    private sealed class State
    {
        public readonly Dictionary<string, object> Values = new(StringComparer.Ordinal);
    }

    private static Dictionary<string, object> Values => Session.Of<State>().Values;

    public static int GetInt(string name, int otherwise = 0) => Values.GetValueOrDefault(name) is int value ? value : otherwise;

    public static void SetInt(string name, int value) => Values[name] = value;

    public static float GetFloat(string name, float otherwise = 0) => Values.GetValueOrDefault(name) is float value ? value : otherwise;

    public static void SetFloat(string name, float value) => Values[name] = value;

    public static string GetText(string name, string otherwise = "") => Values.GetValueOrDefault(name) as string ?? otherwise;

    public static void SetText(string name, string value) => Values[name] = value;

    public static bool Has(string name) => Values.ContainsKey(name);

    public static void Delete(string name) => Values.Remove(name);

    public static void DeleteAll() => Values.Clear();

    public static void Save()
    {
    }
}
