/*
 * Stores values of five kinds under prefixed names in Preferences. Since a value is read back by
 * the getter of its kind, the adapter keeps the keys of each kind in a list, both in memory and on
 * the device. Write stores the value, files its key under the kind and then tells the listeners;
 * Read searches the lists to choose the getter. The lists are loaded when the adapter is made, so
 * a stored value whose key isn't listed reads as null.
 */
using System.Globalization;

namespace Zuvivi.Foundation;

/// <summary>
/// Keeps settings in the device's preferences. Beside the values stand lists of the keys of each kind, so that the next
/// start finds them again.
/// </summary>
/// <param name="onlyUseStrings">Keeps everything but long numbers as texts.</param>
public sealed class DevicePrefsAdapter(bool onlyUseStrings = false, string prefix = "") : IDataStoreAdapter
{
    private const string DELIMETER = "||";

    /// <summary>
    /// A further kind needs an entry here and a branch in both Read and Write. The names are stored
    /// on devices: after a rename the keys listed under the old name aren't found.
    /// </summary>
    private static readonly (Type Kind, string List)[] kinds =
    [
        (typeof(int), "database_int_Keys"),
        (typeof(long), "database_long_Keys"),
        (typeof(float), "database_float_Keys"),
        (typeof(string), "database_string_Keys"),
        (typeof(bool), "database_bool_Keys"),
    ];

    private readonly Dictionary<Type, List<string>> keys = ReadKeys(prefix);

    public EventBroadcaster<string> Broadcaster { get; } = new();

    public object? Read(string key)
    {
        string name = prefix + key;
        if (!Preferences.Has(name))
            return null;
        foreach (var (kind, list) in keys)
        {
            if (!list.Contains(key))
                continue;
            if (kind == typeof(int))
                return Preferences.GetInt(name);
            if (kind == typeof(float))
                return Preferences.GetFloat(name);
            if (kind == typeof(bool))
                return Preferences.GetInt(name) == 1;
            string text = Preferences.GetText(name);
            if (kind == typeof(string))
                return text;
            // Text that doesn't parse as a number gives null, just like a missing key.
            return long.TryParse(text, CultureInfo.InvariantCulture, out long number) ? number : null;
        }
        return null;
    }

    public void Write(string key, object value, bool flush = false)
    {
        // From here on the value is a string, so its key goes to the string list and listeners get
        // the text: 5 is read back as "5".
        if (onlyUseStrings && value is int or float or bool)
            value = Convert.ToString(value, CultureInfo.InvariantCulture)!;
        string name = prefix + key;
        switch (value)
        {
            case int number:
                Preferences.SetInt(name, number);
                break;
            case float number:
                Preferences.SetFloat(name, number);
                break;
            case bool flag:
                Preferences.SetInt(name, flag ? 1 : 0);
                break;
            case long number:
                Preferences.SetText(name, number.ToString(CultureInfo.InvariantCulture));
                break;
            case string text:
                Preferences.SetText(name, text);
                break;
            default:
                throw new InvalidOperationException($"Can't convert object: '{value}' of type: '{value.GetType()}' to a string");
        }
        List(key, value.GetType());
        Broadcaster.FireListeners(key, value);
        if (flush)
            Preferences.Save();
    }

    public void Remove(string key)
    {
        // The key can be of any kind, so all lists are tried; only a list that held it is written
        // again.
        foreach (var (kind, list) in keys)
            if (list.Remove(key))
                WriteKeys(kind);
        Preferences.Delete(prefix + key);
    }

    /// <summary>Empties the device's preferences, whoever wrote them.</summary>
    public void DeleteAll()
    {
        // The lists on the device go with everything else, so only those in memory need clearing.
        foreach (var list in keys.Values)
            list.Clear();
        Preferences.DeleteAll();
    }

    public string[] GetKeys() => [.. keys.Values.SelectMany(list => list)];

    public void PersistData() => Preferences.Save();

    /// <summary>
    /// Splits first and unescapes after, as an unescaped | could pass for part of a delimiter. Keys
    /// whose value is gone from the device are dropped, and so are repeated ones.
    /// </summary>
    private static Dictionary<Type, List<string>> ReadKeys(string prefix) =>
        kinds.ToDictionary(
            entry => entry.Kind,
            entry =>
                Preferences
                    .GetText(prefix + entry.List)
                    .Split(DELIMETER, StringSplitOptions.RemoveEmptyEntries)
                    .Select(Uri.UnescapeDataString)
                    .Where(key => Preferences.Has(prefix + key))
                    .Distinct()
                    .ToList()
        );

    // A key's list is written with its first value: a crash must not lose the key of a value that was kept.
    private void List(string key, Type kind)
    {
        if (keys[kind].Contains(key))
            return;
        // Keeps a key in one list only. When "a" replaces the int 1, the key must leave the int
        // list, or Read could choose the int getter for a text.
        foreach (var (other, list) in keys)
            if (list.Remove(key))
                WriteKeys(other);
        keys[kind].Add(key);
        WriteKeys(kind);
    }

    /// <summary>
    /// Escapes % before |, because the other way round the % of %7C would be escaped again. The key
    /// a|b% is stored as a%7Cb%25, so no key can contain the delimiter. An empty list has its entry
    /// deleted.
    /// </summary>
    private void WriteKeys(Type kind)
    {
        string name = prefix + kinds.First(entry => entry.Kind == kind).List;
        if (keys[kind].Count == 0)
            Preferences.Delete(name);
        else
            Preferences.SetText(name, string.Join(DELIMETER, keys[kind].Select(key => key.Replace("%", "%25").Replace("|", "%7C"))));
    }
}
