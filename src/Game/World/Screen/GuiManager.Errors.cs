namespace Zuvivi.Worlds;

// Error reporting for features.
public sealed partial class GuiManager
{
    /// <summary>Reports an error text.</summary>
    public static void ErrorMessage(string message) => MyDebug.LogErrorSp(message, true);

    /// <summary>Reports a caught exception.</summary>
    public static void ErrorMessage(Exception e, string message) => MyDebug.LogErrorSp(e, $"{e.GetType().Name} {message}");

    /// <summary>Reports an error text with details.</summary>
    public static void ErrorMessage(string message, string[] desc) => MyDebug.LogErrorSp(message, desc);

    public static void ErrorMessage(Exception e, string message, string[] desc) => MyDebug.LogErrorSp(e, message, desc);
}
