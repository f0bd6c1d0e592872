namespace Zuvivi.DevTools;

/// <summary>A message for developers, perhaps with an exception and the call stack. Equal texts are equal messages.</summary>
public sealed record DevMessage
{
    public DevMessage(string message, bool includeTrace = false) => Message = message + (includeTrace ? Globals.GetStackTrace() : "");

    public DevMessage(Exception exception, string message = "", bool includeTrace = true)
        : this(message.Length == 0 ? exception.Message : $"Exception: {exception.Message}\n\n{message}", includeTrace) { }

    public string Message { get; }
}
