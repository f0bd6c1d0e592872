namespace Zuvivi.Foundation;

/// <summary>Hands a text over to other programs. On a desktop that is the clipboard.</summary>
public static class QVNativeShare
{
    public static void Share(string text) => Application.Clipboard = text;
}
