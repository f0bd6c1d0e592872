namespace Zuvivi.Persistence;

/// <summary>A command's error. A transient one, such as a full disk, doesn't stop the sync manager.</summary>
public readonly record struct ErrorStatus(string code, string message, bool isPassing = false);
