namespace Zuvivi.Persistence;

/// <summary>A file id and the JSON text of the file.</summary>
public readonly record struct QVKeyValuePair(string key, string value);
