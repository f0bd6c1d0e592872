using System.Buffers;
using System.Collections;
using System.Globalization;

namespace Zuvivi.Foundation;

/// <summary>
/// The JSON of sync objects. The format is fixed, since it is stored: no white space, keys in insertion order, only ASCII, 32-bit
/// floats in their shortest round-trip form, no decimal point in integers.
/// </summary>
public static class SyncJson
{
    // The characters that need no escaping: 32 to 126 except the quote and the backslash.
    private static readonly SearchValues<char> plain = SearchValues.Create([
        .. Enumerable.Range(32, 95).Select(code => (char)code).Where(c => c is not ('"' or '\\')),
    ]);

    /// <summary>The text of a tree, a list or a single value.</summary>
    public static string Write(object? value)
    {
        using var text = WriteToBuffer(value);
        return text.ToString();
    }

    internal static TextBuffer WriteToBuffer(object? value)
    {
        var text = new TextBuffer();
        Write(text, value);
        return text;
    }

    /// <summary>
    /// A dictionary, list, text, bool, number or null. A text that is empty or ends too early fails with a format error;
    /// one that is malformed gives null.
    /// </summary>
    public static object? Read(string text) => new SyncJsonReader(text).Read();

    private static void Write(TextBuffer text, object? value)
    {
        switch (value)
        {
            case null:
                text.Append("null");
                break;
            case string s:
                WriteString(text, s);
                break;
            case bool flag:
                text.Append(flag ? "true" : "false");
                break;
            case int or long or short or ushort or byte or sbyte:
                text.Append((ISpanFormattable)value, default);
                break;
            case SyncTree tree:
                WriteObject(text, tree);
                break;
            case float number:
                WriteFloat(text, number);
                break;
            case double or decimal:
                WriteFloat(text, Convert.ToSingle(value, CultureInfo.InvariantCulture));
                break;
            case uint or ulong:
                // Readers take numbers from texts as well, so nothing is lost.
                Session.Log.Error($"Json unsupported value type: {value.GetType().Name}");
                WriteString(text, Convert.ToString(value, CultureInfo.InvariantCulture)!);
                break;
            case IDictionary dictionary:
                WriteObject(text, dictionary.Cast<DictionaryEntry>().Select(entry => KeyValuePair.Create($"{entry.Key}", entry.Value)));
                break;
            case IEnumerable list:
                WriteList(text, list);
                break;
            default:
                WriteString(text, Convert.ToString(value, CultureInfo.InvariantCulture) ?? "");
                break;
        }
    }

    private static void WriteObject(TextBuffer text, SyncTree tree)
    {
        char before = '{';
        foreach (var (key, value) in tree.AsSpan())
        {
            text.Append(before);
            WriteString(text, key);
            text.Append(':');
            Write(text, value);
            before = ',';
        }
        text.Append(before == '{' ? "{}" : "}");
    }

    private static void WriteObject(TextBuffer text, IEnumerable<KeyValuePair<string, object?>> entries) =>
        WriteObject(text, new SyncTree(entries));

    private static void WriteList(TextBuffer text, IEnumerable list)
    {
        char before = '[';
        foreach (object? value in list)
        {
            text.Append(before);
            Write(text, value);
            before = ',';
        }
        text.Append(before == '[' ? "[]" : "]");
    }

    private static void WriteFloat(TextBuffer text, float number)
    {
        if (!float.IsFinite(number))
        {
            text.Append('0');
            return;
        }
        Span<char> digits = stackalloc char[32];
        number.TryFormat(digits, out int length, "G7", CultureInfo.InvariantCulture);
        if (float.Parse(digits[..length], NumberStyles.Float, CultureInfo.InvariantCulture) != number)
            number.TryFormat(digits, out length, "G9", CultureInfo.InvariantCulture);
        text.Append(digits[..length]);
    }

    private static void WriteString(TextBuffer text, string value)
    {
        text.Append('"');
        var rest = value.AsSpan();
        while (true)
        {
            int special = rest.IndexOfAnyExcept(plain);
            if (special < 0)
                break;
            text.Append(rest[..special]);
            text.Append('\\');
            char c = rest[special];
            switch (c)
            {
                case '"' or '\\':
                    text.Append(c);
                    break;
                case '\b':
                    text.Append('b');
                    break;
                case '\t':
                    text.Append('t');
                    break;
                case '\n':
                    text.Append('n');
                    break;
                case '\f':
                    text.Append('f');
                    break;
                case '\r':
                    text.Append('r');
                    break;
                default:
                    text.Append('u');
                    text.Append((int)c, "x4");
                    break;
            }
            rest = rest[(special + 1)..];
        }
        text.Append(rest);
        text.Append('"');
    }
}
