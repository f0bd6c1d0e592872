using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Zuvivi.Foundation;

/// <summary>
/// JSON as the whole game reads and writes it: compact, enumerations as numbers, and loose values as null, bool, long,
/// double, text, dictionary or list. A text that looks like a date stays a text.
/// </summary>
public static class Json
{
    private static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        PropertyNameCaseInsensitive = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = JsonNumberHandling.AllowReadingFromString | JsonNumberHandling.AllowNamedFloatingPointLiterals,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        Converters = { new LooseConverter() },
    };

    public static string Write(object? value) => JsonSerializer.Serialize(value, options);

    /// <summary>Reads a value of a type; a text that isn't one raises a JsonException.</summary>
    public static T? Read<T>(string text) => JsonSerializer.Deserialize<T>(text, options);

    /// <summary>Reads an object into a dictionary of loose values; a text that isn't one raises a JsonException.</summary>
    public static Dictionary<string, object?> ReadDict(string text) =>
        Read<Dictionary<string, object?>>(text) ?? throw new JsonException("The text holds no JSON object.");

    /// <summary>A loose value's text: numbers with a point, booleans as True and False, null for null.</summary>
    public static string? TextOf(object? value) =>
        value switch
        {
            null => null,
            double number => number.ToString("G15", CultureInfo.InvariantCulture),
            string text => text,
            Dictionary<string, object?> or List<object?> => Write(value),
            _ => Convert.ToString(value, CultureInfo.InvariantCulture),
        };

    private sealed class LooseConverter : JsonConverter<object>
    {
        public override object? Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
        {
            switch (reader.TokenType)
            {
                case JsonTokenType.True:
                    return true;
                case JsonTokenType.False:
                    return false;
                case JsonTokenType.Number:
                    return reader.TryGetInt64(out long whole) ? whole
                        : reader.TryGetUInt64(out ulong big) ? (object)big
                        : reader.GetDouble();
                case JsonTokenType.String:
                    return reader.GetString();
                case JsonTokenType.StartArray:
                    var list = new List<object?>();
                    while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
                        list.Add(Read(ref reader, typeToConvert, options));
                    return list;
                case JsonTokenType.StartObject:
                    var dict = new Dictionary<string, object?>();
                    while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
                    {
                        string key = reader.GetString()!;
                        reader.Read();
                        dict[key] = Read(ref reader, typeToConvert, options);
                    }
                    return dict;
                default:
                    return null;
            }
        }

        public override void Write(Utf8JsonWriter writer, object value, JsonSerializerOptions options)
        {
            if (value.GetType() == typeof(object))
            {
                writer.WriteStartObject();
                writer.WriteEndObject();
            }
            else
            {
                JsonSerializer.Serialize(writer, value, value.GetType(), options);
            }
        }
    }
}
