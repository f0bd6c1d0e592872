using System.Collections;
using System.Globalization;
using System.Text;

namespace Zuvivi.Foundation;

/// <summary>Writes the parameters of cloud functions: compact JSON in plain ASCII.</summary>
public static class NorvikJson
{
    public static string Serialize(object? obj)
    {
        var text = new StringBuilder();
        Write(text, obj);
        return text.ToString();
    }

    private static void Write(StringBuilder text, object? value)
    {
        switch (value)
        {
            case null:
                text.Append("null");
                break;
            case string words:
                Write(text, words);
                break;
            case bool flag:
                text.Append(flag ? "true" : "false");
                break;
            case IDictionary members:
                text.Append('{');
                string comma = "";
                foreach (DictionaryEntry member in members)
                {
                    text.Append(comma);
                    Write(text, Text(member.Key));
                    text.Append(':');
                    Write(text, member.Value);
                    comma = ",";
                }
                text.Append('}');
                break;
            case IList elements:
                text.Append('[');
                for (int i = 0; i < elements.Count; i++)
                {
                    if (i > 0)
                        text.Append(',');
                    Write(text, elements[i]);
                }
                text.Append(']');
                break;
            case sbyte or byte or short or ushort or int or uint or long or ulong or float or double or decimal:
                text.Append(Text(value));
                break;
            default:
                Write(text, Text(value));
                break;
        }
    }

    private static void Write(StringBuilder text, string words)
    {
        text.Append('"');
        foreach (char letter in words)
            _ = letter switch
            {
                '"' => text.Append("\\\""),
                '\\' => text.Append(@"\\"),
                '\b' => text.Append("\\b"),
                '\f' => text.Append("\\f"),
                '\n' => text.Append("\\n"),
                '\r' => text.Append("\\r"),
                '\t' => text.Append("\\t"),
                >= ' ' and <= '~' => text.Append(letter),
                _ => text.Append("\\u").Append(((int)letter).ToString("x4", CultureInfo.InvariantCulture)),
            };
        text.Append('"');
    }

    private static string Text(object value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
}
