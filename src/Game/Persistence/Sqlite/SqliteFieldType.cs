namespace Zuvivi.Persistence;

/// <summary>What a database field holds.</summary>
public enum SqliteFieldType
{
    Undefined,
    Int,
    Float,
    String,
}
