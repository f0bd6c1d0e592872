namespace Zuvivi.Foundation;

/// <summary>A command can't be carried out and has changed nothing. The message lists the valid options.</summary>
public sealed class CommandException(string message) : Exception(message);
