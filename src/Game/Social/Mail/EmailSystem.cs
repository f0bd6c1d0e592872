namespace Zuvivi.Social;

/// <summary>The mailbox.</summary>
[Pending]
public static partial class EmailSystem
{
    /// <summary>Whether there is one.</summary>
    public static bool IsOpen => false;

    public static void ShowEmailSystem() { }
}
