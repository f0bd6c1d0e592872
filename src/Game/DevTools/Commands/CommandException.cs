namespace Zuvivi.DevTools;

/// <summary>A command can't be carried out and has changed nothing. The message says what is possible.</summary>
public sealed class CommandException(string message) : Exception(message);
