namespace Zuvivi.Persistence;

/// <summary>A store's answer to a command.</summary>
public readonly record struct ResponseStatus(ReturnCode returnCode, string response);
