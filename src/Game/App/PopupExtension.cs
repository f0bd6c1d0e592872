namespace Zuvivi.App;

/// <summary>Short notices that several features share.</summary>
public static class PopupExtension
{
    /// <summary>Says that a feature isn't open yet.</summary>
    [Pending]
    public static void PopupFunctionNotOpen()
    {
    }
}
