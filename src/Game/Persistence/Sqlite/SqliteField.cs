/*
 * Pairs a column's name and type with an optional value, and translates between field types and
 * SQLite's type names through one table that both lookups search. No property has a setter, so a
 * field can be shared between tables.
 */
using System.Globalization;

namespace Zuvivi.Persistence;

/// <summary>A field of a table, or one of a row with its value.</summary>
public sealed partial class SqliteField(string name, SqliteFieldType type, object? value = null)
{
    private static readonly (SqliteFieldType Type, string Native)[] types =
    [
        (SqliteFieldType.Int, "INTEGER"),
        (SqliteFieldType.Float, "REAL"),
        (SqliteFieldType.String, "TEXT"),
    ];

    public SqliteField(string name, string nativeType, object? value)
        : this(name, GetFieldTypeFromNativeType(nativeType), value) { }

    /// <summary>
    /// Converts the value to the type's own form: an Int field holding the long 5 gets the int 5,
    /// and a number beyond int's range throws an OverflowException. Null is kept apart because
    /// Convert would turn it into 0.
    /// </summary>
    public SqliteField(SqliteField other)
        : this(
            other.name,
            other.type,
            other.value is null
                ? null
                : other.type switch
                {
                    SqliteFieldType.Int => Convert.ToInt32(other.value, CultureInfo.InvariantCulture),
                    SqliteFieldType.Float => Convert.ToSingle(other.value, CultureInfo.InvariantCulture),
                    SqliteFieldType.String => other.GetStringValue,
                    _ => other.value,
                }
        ) { }

    public string name { get; } = name;

    public SqliteFieldType type { get; } = type;

    public object? value { get; } = value;

    public string sqliteNativeType => GetNativeTypeFromFieldType(type);

    public string? GetStringValue => Convert.ToString(value, CultureInfo.InvariantCulture);

    public static string GetNativeTypeFromFieldType(SqliteFieldType type) =>
        types.FirstOrDefault(pair => pair.Type == type).Native ?? "UNDEFINED";

    /// <summary>
    /// Compares exactly, case included: "integer" finds no pair, and the default pair's type is
    /// Undefined, the enum's zero.
    /// </summary>
    public static SqliteFieldType GetFieldTypeFromNativeType(string nativeType) =>
        types.FirstOrDefault(pair => pair.Native == nativeType).Type;
}
