namespace Zuvivi.Persistence;

/// <summary>What went wrong with a command. Passing trouble, such as a full disk, doesn't end the saving.</summary>
public readonly record struct ErrorStatus(string code, string message, bool isPassing = false);
