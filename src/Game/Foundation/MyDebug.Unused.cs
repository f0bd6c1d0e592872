namespace Zuvivi.Foundation;

// The game itself doesn't call these.
public static partial class MyDebug
{
    // Logging for an editor's console, which the game doesn't have.
    public static void LogEditor(object? message, Color? color = null) { }

    public static void LogWarningEditor(object? message) { }

    public static void LogErrorEditor(object? message, Color? color = null) { }

    public static void LogFormatEditor(string format, params object?[] args) { }
}
